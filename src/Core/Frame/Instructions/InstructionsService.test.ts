import { Application } from '../Application/Application';
import type { IConfigurationRepository, Instruction } from '../Contracts/configuration';
import { InstructionsService } from './InstructionsService';

const settings: Record<string, unknown> = {};
const configuration = {
  getInstructions: () => (settings.instructions as Instruction[]) ?? [],
  getSetting: (key: string) => settings[key],
} as IConfigurationRepository;

/** What ran, in order. */
let ran: string[];
/** Runs an action; the default is to succeed at once. */
let outcomes: Record<string, () => unknown>;
let destroyed: number;
let warn: jest.SpyInstance;
let service: InstructionsService;

class StepUseCase {
  async execute({ name }: { name: string }): Promise<void> {
    ran.push(name);
    await outcomes[name]?.();
  }
  onDestroy(): void {
    destroyed++;
  }
}

const fail = (): never => {
  throw new Error('left');
};
const failTimes = (times: number) => () => {
  if (times-- > 0) fail();
};
const steps = (...names: string[]): Instruction[] => names.map((name) => ({ action: 'step', data: { name } }));
const unknown: Instruction = { action: 'unknown' };

beforeEach(() => {
  ran = [];
  outcomes = {};
  destroyed = 0;
  for (const key of Object.keys(settings)) delete settings[key];
  warn = jest.spyOn(console, 'warn').mockImplementation();
  const key = { description: 'Steps' };
  Application.providers.setProvider(key, {
    actions: ['step', 'unbound', 'invalid'],
    factory: () => {
      const provider = Application.createProvider(key);
      for (const [action, Class] of Object.entries({ step: StepUseCase, invalid: class {} })) {
        const type = { description: action };
        provider.bind(type).with(() => Class);
        provider.bind(type).withAction(action);
      }
      return provider;
    },
  });
  service = new InstructionsService(configuration);
});

afterEach(() => jest.restoreAllMocks());

test.each([
  ['the first', 'a', 'a a b c'],
  ['the second', 'b', 'a b a b c'],
  ['the third', 'c', 'a b c b c'],
])('when %s step fails once, the walk goes back one step', async (_, name, order) => {
  settings.require_login = true;
  outcomes[name] = failTimes(1);
  const list = steps('a', 'b', 'c');
  await service.executeInstructions(list);
  expect(ran.join(' ')).toBe(order);
  expect(list.map(({ active }) => active)).toEqual([false, false, true]);
});

test('the configuration wins over the defaults', async () => {
  await service.executeApplicationInstructions();
  await service.executeApplicationInstructions(steps('default'));
  settings.instructions = steps('configured');
  await service.executeApplicationInstructions(steps('default'));
  expect(ran).toEqual(['default', 'configured']);
});

test.each([
  ['an unknown action', [unknown, ...steps('a')], 'a', 1, 'Unable to find action unknown!'],
  ['an action without use case', [...steps('a'), { action: 'unbound' }], 'a', 1, 'Unable to create use case'],
  ['a use case that cannot run', [{ action: 'invalid' }, ...steps('a')], 'a', 1, 'Execute is missing!'],
  ['a first step that always fails at once', steps('broken', 'a'), 'broken broken broken a', 3, 'left'],
  ['a later one', steps('a', 'broken', 'b'), 'a broken a broken a broken b', 3, 'left'],
])('the walk passes over %s, but lets nobody in without signing in', async (_, list, order, warnings, message) => {
  outcomes.broken = fail;
  await service.executeInstructions(list);
  expect(ran.join(' ')).toBe(order);
  expect(warn).toHaveBeenCalledTimes(warnings);

  settings.require_login = true;
  await expect(service.executeInstructions(list)).rejects.toThrow(message);
});

test('a customer who leaves a step again and again is led back each time', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const leave = failTimes(5);
  outcomes.b = () => {
    now.mockReturnValue(Date.now() + 1000);
    leave();
  };
  await service.executeInstructions(steps('a', 'b'));
  expect(ran).toHaveLength(12);
});

test('a step that was passed over and then done after all is no reason to fail', async () => {
  settings.require_login = true;
  outcomes = { a: failTimes(3), b: failTimes(1) };
  await service.executeInstructions(steps('a', 'b'));
  expect(ran.join(' ')).toBe('a a a b a b');
});

test('a single instruction fails with its error, and an action keeps its use case until the service ends', async () => {
  outcomes.a = fail;
  await expect(service.executeInstruction(steps('a')[0]!)).rejects.toThrow('left');
  await expect(service.executeInstruction(unknown)).rejects.toThrow('Unable to find action unknown!');
  expect(await service.getAction('step')).toBe(await service.getAction('step'));
  service.onDestroy();
  expect(destroyed).toBe(1);
});
