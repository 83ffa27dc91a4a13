import type { IGetIsRequireDismissUseCase } from '../../Auth/types';
import { Observable } from '../../Core/Frame/Observables/Observable';
import { links } from '../../Platform/fakes/links';
import type { IAppConfigurationRepository, IMenuRepository, MenuOption } from '../Data/types';
import { CoordinatorService } from './CoordinatorService';
import type { IAppEventsService, ICoordinator, IGetTemplateUseCase, TemplateState } from './types';

const page = (id: number, screen_name: string, more?: Partial<MenuOption>): MenuOption => ({
  id,
  screen_name,
  title: screen_name,
  resource_name: `menus/${id}/content`,
  type: 'dynamic',
  position: 'primary',
  ...more,
});
const menus = [page(1, 'home'), page(2, 'sessions'), page(4, 'booking', { type: 'book' })];
const hidden = page(20, 'breathing', { position: 'hidden' });

/** What was opened, in this order. */
let opened: unknown[];
let template: TemplateState;
let isLoginRequired: boolean;

const open =
  (name: string) =>
  async (...args: unknown[]) => {
    opened.push([name, ...args.filter((arg) => arg !== undefined)]);
    return name;
  };

const coordinator = {
  navigateToApp: open('app'),
  navigateToMenuOption: open('option'),
  navigateToHiddenMenuOption: open('hidden'),
  hideNativeSplashscreen: open('no splash'),
  navigateToAuth: async () => {
    throw new Error('Sign-in is not available yet');
  },
  getCurrentRoute: () => 'home',
} as unknown as ICoordinator;

const menuRepository = {
  getMenuOptions: async () => new Observable(menus),
  getMenuOptionsSync: () => new Observable(menus),
  getMenuOption: async (id: unknown) => {
    const option = [...menus, hidden].find((one) => String(one.id) === String(id));
    if (!option) throw new Error('Menu option is not found!');
    return option;
  },
} as unknown as IMenuRepository;

const getTemplate = {
  execute: () => {
    const state = new Observable<TemplateState | undefined>({ loading: true });
    setTimeout(() => state.next(template));
    return state;
  },
  preload: async () => {
    throw new Error('No content');
  },
} as unknown as IGetTemplateUseCase;

const service = new CoordinatorService(
  coordinator,
  menuRepository,
  getTemplate,
  { sendOpenMenuEvent: async () => undefined } as unknown as IAppEventsService,
  { execute: () => new Observable(isLoginRequired) } as IGetIsRequireDismissUseCase,
  {} as IAppConfigurationRepository,
);

beforeEach(() => {
  opened = [];
  template = { loading: false };
  isLoginRequired = false;
  links.reset();
});

test('the application opens also when its first page could not be loaded ahead', async () => {
  await expect(service.init()).resolves.toMatchObject({ value: menus });
  expect(opened).toEqual([['app'], ['no splash']]);
});

test('where customers alone are let in the start ends at the sign-in', async () => {
  isLoginRequired = true;
  await expect(service.init()).rejects.toThrow('Sign-in is not available yet');
  expect(opened).toEqual([]);
});

test.each([
  ['screen=menu&element_id=2', ['option', 'sessions', 2]],
  ['?screen=menu&element_id=20', ['hidden', 20]],
  ['screen=unheard&element_id=2', ['option', 'sessions', 2]],
  ['screen=sessions', ['option', 'sessions', 2]],
  ['https://lumet.test/?from=mail&screen=home', ['option', 'home', 1]],
])('the link %s opens %j', async (link, expected) => {
  await service.navigateToDeepLink(link);
  expect(opened).toEqual([expected]);
});

test.each([
  ['screen=nowhere', 'Screen nowhere is not found!'],
  ['screen=menu&element_id=99', 'Menu option is not found!'],
  ['screen=media&element_id=601', 'media is not available yet'],
  ['screen=credits', 'credits is not available yet'],
  ['screen=menu&element_id=4', 'booking is not available yet'],
])('the link %s opens nothing: %s', async (link, message) => {
  await expect(service.navigateToDeepLink(link)).rejects.toThrow(message);
  expect(opened).toEqual([]);
});

test('an address that names none of the screens opens outside', async () => {
  await service.navigateToDeepLink('https://example.com/?a=1');
  expect(links.opened).toEqual(['https://example.com/?a=1']);
});

test('a page that cannot be loaded stays closed', async () => {
  template = { loading: false, error: { message: 'No connection' } };
  await expect(service.navigateToMenuOption(1)).rejects.toEqual({ message: 'No connection' });
  expect(opened).toEqual([]);
});
