import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { TextInput, View, type ViewInstance } from 'react-native';
import { IAccountRepositoryType, IGetUserUseCaseType, type User } from '#/Account/types';
import { AppConfig } from '#/App/AppConfig';
import { AppProviderFactory } from '#/App/AppProviderFactory';
import type { MenuOption } from '#/App/Data/types';
import { type ICoordinator, ICoordinatorServiceType, ICoordinatorType } from '#/App/Domain/types';
import { Application } from '#/Core/Frame/Application/Application';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { ICoordinatorType as ICoreCoordinatorType } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { updateWindowSize } from '#/Core/Frame/Theme/screen';
import { setTestLayout } from '#/Core/Frame/Theme/testLayout';
import { BaseCoordinator } from '#/Core/Presentation/Navigation/BaseCoordinator';
import { NavigationWrapperView } from '#/Core/Presentation/Navigation/Navigator/NavigationWrapperView';
import { NavigatorView } from '#/Core/Presentation/Navigation/Navigator/NavigatorView';
import { ICustomNavigatorType } from '#/Core/Presentation/Navigation/types';
import { MediaLibraryRoutes } from '#/MediaLibrary';
import { showAlert } from '#/Platform/Display/alert';
import { MenuStackScreenView } from './MenuStackScreenView';

jest.mock('#/Platform/Display/alert', () => ({ showAlert: jest.fn() }));
jest.mock('../Templates/TemplateScreenView', () => ({ TemplateScreenView: MockPage }));
jest.mock('#/MediaLibrary', () => ({ ...jest.requireActual('#/MediaLibrary'), CollapsableMediaPlayer: MockPlayer }));

function MockPage({ route }: { route: { name: string } }) {
  const [text, setText] = useState('');
  return <TextInput testID={`field-${route.name}`} value={text} onChangeText={setText} />;
}

/** Covers the page as long as it is there. */
function MockPlayer({ onExpand }: { onExpand: (isExpanded: boolean) => void }) {
  useEffect(() => {
    onExpand(true);
    return () => onExpand(false);
  }, [onExpand]);
  return null;
}

const page = (id: number, screen_name: string, title: string): MenuOption => ({
  id,
  screen_name,
  title,
  position: 'primary',
  icon: 'kq-search',
  resource_name: `menus/${id}/content`,
});
const home = page(1, 'home', 'Home');
const sessions = page(2, 'sessions', 'Sessions');
const options = new Observable<MenuOption[]>([]);

/** What pages open for: a booking, for instance, is done when the customer is. */
let whenDone: Promise<void>;

/** Opens pages as they are, without loading anything. */
class CoordinatorService {
  getMenuOptionsSync = () => options;
  navigateToMenuOption = async (id: number) => {
    const { screen_name } = options.value.find((option) => option.id === id)!;
    await fromCore(ICoreCoordinatorType).navigate(screen_name, { id });
    await whenDone;
  };
}

class Nobody {
  readonly user = new Observable<User | null>(null);
  execute = async () => this.user;
}

Application.providers.setProvider(AppConfig.provider, {
  factory: () => {
    const provider = AppProviderFactory.create();
    provider.bind(ICoordinatorServiceType).with(() => CoordinatorService as never);
    provider.bind(ICoordinatorType).with(() => BaseCoordinator as never as new () => ICoordinator);
    provider.bind(IGetUserUseCaseType).with(() => Nobody);
    provider.bind(IAccountRepositoryType).with(() => Nobody as never);
    return provider;
  },
});

const frame = { x: 0, y: 0, width: 390, height: 844 };
const safeAreaProps = { initialMetrics: { frame, insets: { top: 0, bottom: 0, left: 0, right: 0 } } };
const screens = [{ name: 'app', component: MenuStackScreenView, options: { headerShown: false } }];

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
/** React draws at the end of each wait, and the cover of a page fades out only then. */
const settle = async () => {
  for (let step = 0; step < 3; step++) await wait(300);
};
const resize = async (width: number, height: number) => {
  act(() => updateWindowSize({ width, height }));
  await settle();
};
const open = async (pages: MenuOption[]) => {
  options.next(pages);
  render(
    <NavigationWrapperView safeAreaProps={safeAreaProps}>
      <NavigatorView screens={screens} />
    </NavigationWrapperView>,
  );
  await settle();
};
/** What the menu offers, with a star at the page that is open. Other buttons have no id. */
const getEntries = () =>
  screen
    .getAllByRole('button')
    .filter(({ props }) => props.testID)
    .map(({ props }) => `${props.accessibilityLabel}${props.accessibilityState?.selected ? '*' : ''}`);

beforeEach(() => {
  whenDone = Promise.resolve();
  return resize(390, 844);
});

test('turning a tablet exchanges the menu, and keeps the page with what was typed', async () => {
  await open([home, sessions]);
  expect(getEntries()).toEqual(['Home*', 'Sessions', 'More']);
  fireEvent.press(screen.getByRole('button', { name: 'Sessions' }));
  await settle();
  expect(getEntries()).toEqual(['Home', 'Sessions*', 'More']);
  fireEvent.changeText(screen.getByTestId('field-sessions'), 'yoga');

  await resize(1280, 800);
  expect(getEntries()).toEqual(['Home', 'Sessions*']);
  expect(screen.getByDisplayValue('yoga')).toBeTruthy();
  await resize(390, 844);
  expect(screen.getByDisplayValue('yoga')).toBeTruthy();
});

test('a new list of pages leaves the customer on the open one, whatever becomes of its entry', async () => {
  await open([home, sessions]);
  fireEvent.changeText(screen.getByTestId('field-home'), 'yoga');
  for (const pages of [[sessions, home], [sessions], [], [page(3, 'news', 'News'), { ...home, title: 'Start' }]]) {
    act(() => void options.next(pages));
    await wait(500);
    expect(screen.getByDisplayValue('yoga')).toBeTruthy();
  }
  expect(getEntries()).toEqual(['News', 'Start*', 'More']);
});

test('where only icons have room, a page whose icon cannot be drawn shows the first letter of its title', async () => {
  await resize(800, 1100);
  await open([
    { ...home, icon_url: 'https://studio.test/home.png' },
    { ...sessions, icon: 'unknown' },
  ]);
  expect(screen.queryByText('H')).toBeNull();
  expect(screen.getByText('S')).toBeTruthy();
});

test('the settings give way to what they open, and to a message', async () => {
  const { prototype } = View as unknown as { prototype: ViewInstance };
  jest
    .spyOn(prototype, 'measureInWindow')
    .mockImplementation((tell) => (tell as (...place: number[]) => void)(1204, 20, 56, 56));
  await resize(1280, 800);
  await open([home, { ...sessions, position: 'secondary' }]);
  const press = async (name: string) => {
    fireEvent.press(screen.getByRole('button', { name }));
    await settle();
  };
  let fail!: (error: Error) => void;
  whenDone = new Promise((_, reject) => (fail = reject));
  await press('Settings');
  await press('Sessions');
  expect(screen.queryByRole('button', { name: 'Login' })).toBeNull();
  expect(screen.queryByRole('progressbar')).toBeNull();
  fireEvent.changeText(screen.getByTestId('field-sessions'), 'yoga');

  await press('Settings');
  expect(screen.getByRole('button', { name: 'Login' })).toBeTruthy();
  fail(new Error('Not available!'));
  await settle();
  expect(screen.queryByRole('button', { name: 'Login' })).toBeNull();
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ message: 'Not available!' }));
});

test('screen readers pass by what the player covers', async () => {
  await open([home]);
  const player = fromCore(ICustomNavigatorType);
  await act(() => player.show(MediaLibraryRoutes.MediaPlayer, {}));
  expect([screen.queryByTestId('field-home'), screen.queryByRole('button')]).toEqual([null, null]);
  await act(() => player.hide(MediaLibraryRoutes.MediaPlayer));
  expect(screen.getByTestId('field-home')).toBeTruthy();
  expect(getEntries()).toEqual(['Home*', 'More']);
});

test('a studio can restyle every part of the frame around its pages', async () => {
  const findIdle = setTestLayout('application', 'menu_stack', 'wrapper container content body end');
  await resize(1280, 800);
  await open([home]);
  expect(findIdle(screen.toJSON())).toEqual([]);
});
