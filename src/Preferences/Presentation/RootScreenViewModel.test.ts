import { Observable } from '#/Core/Frame/Observables/Observable';
import { createChoices, setChoice } from '../Data/preferenceChoices';
import { RootScreenViewModel } from './RootScreenViewModel';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Each save takes as long as it is told; an error's text makes it fail. */
async function open(duration: number, failure = '') {
  const choices = new Observable(createChoices({ allow_mk_call: true, allow_mk_email: true }, {}));
  const viewModel = new RootScreenViewModel(
    { execute: async () => choices },
    {
      execute: async (id, value) => {
        await new Promise((resolve) => setTimeout(resolve, duration));
        if (failure) throw new Error(failure);
        return choices.next(setChoice(choices.value, id, value));
      },
    },
  );
  await jest.advanceTimersByTimeAsync(0);
  return viewModel;
}

test.each([
  [150, false],
  [500, true],
])('a save of %i ms covers the card: %s', async (duration, covers) => {
  const viewModel = await open(duration);
  expect(viewModel.viewData.loading).toBe(false);
  const save = viewModel.onUpdate('allow_mk_email', 0);
  const seen: boolean[] = [];
  for (let time = 0; time < 600; time += 10) {
    await jest.advanceTimersByTimeAsync(10);
    seen.push(viewModel.viewData.loading);
  }
  expect([seen.includes(true), seen.at(-1)]).toEqual([covers, false]);
  await expect(save).resolves.toEqual({ preferences: { allow_mk_call: 1, allow_mk_email: 0 } });
});

test('a failed save says why and leaves the switch, until the next change', async () => {
  const viewModel = await open(10, 'Too busy');
  const outcome = viewModel.onUpdate('allow_mk_email', 0).catch(({ message }: Error) => message);
  await jest.advanceTimersByTimeAsync(10);
  expect(await outcome).toBe('Too busy');
  expect(viewModel.viewData).toMatchObject({ loading: false, error: 'Too busy' });
  expect(viewModel.viewData.choices[0]!.choice_items.map(({ value }) => value)).toEqual([1, 1]);
  viewModel.onUpdate('allow_mk_call', 0).catch(() => undefined);
  expect(viewModel.viewData.error).toBe('');
});
