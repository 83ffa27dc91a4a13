/*
 * Mounts the whole player on fake versions of the playback engine, the network and the music
 * controls, and reads the result from the screen and from `players`. A test moves time by hand
 * with `wait` and makes the engine report something with `players[n].set(...)`. Fake timers have
 * to be on already, because nothing here turns them on. `configuration` and `players` are shared
 * by the tests, so one is put back and the other emptied between them.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { setTestProvider } from '#/Core/Frame/Application/testProvider';
import { MediaLibraryConfig } from '#/MediaLibrary/MediaLibraryConfig';
import type { MediaInteraction } from '#/MediaLibrary/types';
import { players } from '#/Platform/Playback/fakes/player';
import { MediaPlayerBodyView } from './MediaPlayerBodyView';
import { MediaPlayerComponent } from './MediaPlayerComponent';
import { MediaPlayerInteractionView } from './MediaPlayerInteractionView';
import { MediaPlayerViewModel } from './MediaPlayerViewModel';
import { PlaybackView } from './Playback/PlaybackView';
import { IMediaPlayerViewModelType, type MediaPlayback, type PlayerFocus } from './types';

// The fakes are fetched inside the factories because Jest lifts these calls above the imports,
// where imported names have no value yet. `PlayerView` becomes a plain string, which React draws
// as a host element with no native view behind it.
jest.mock('#/Platform/Playback/player', () => ({
  ...jest.requireActual('#/Platform/Playback/fakes/player'),
  PlayerView: 'PlayerView',
}));
jest.mock('#/Platform/Device/network', () => jest.requireActual('#/Platform/Device/fakes/network'));
jest.mock('#/Platform/Playback/musicControls', () => jest.requireActual('#/Platform/Playback/fakes/musicControls'));

/**
 * `execute` below hands out this very object, so changing a field here reaches view models that
 * are already bound.
 */
const configuration = { visibility_duration: 0, legacy_player: false };

// The real view model is used with a stub for its use case. The subclass takes no constructor
// arguments, so nothing else has to be bound for it.
setTestProvider(MediaLibraryConfig, (provider) => {
  class ViewModel extends MediaPlayerViewModel {
    constructor() {
      super({ execute: () => configuration });
    }
  }
  provider.bind(IMediaPlayerViewModelType).with(() => ViewModel);
});

const value = { id: 1, url: 'https://lumet.test/a.mp3', duration: 90, title: 'Breathing' };
/**
 * Inside `act`, so that state set by timers and by promises they settle is drawn before the next
 * assertion.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

beforeEach(() => {
  // Emptied in place: the fakes and this file hold the same array, and a new one would be seen by
  // neither.
  players.length = 0;
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(false);
});

/**
 * Waits first, because there must be a player in `players` before one can report. Then the newest
 * is made to load and play for 90 seconds, and 300 ms more let the report reach the screen.
 */
const open = async (element = <MediaPlayerComponent value={value} />) => {
  const view = render(element);
  await wait(0);
  act(() => players.at(-1)!.set({ loaded: true, playing: true, duration: 90 }));
  await wait(300);
  return view;
};

// The component itself draws again at each report, so this holds only while the props of the three
// views keep their identity, which the memoised interactions and source provide. At 65 of 90
// seconds the times read 1:05 and 1:30.
test('a report of the position draws the times and nothing else', async () => {
  const views = [MediaPlayerBodyView, MediaPlayerInteractionView, PlaybackView];
  const counters = views.map((View) => jest.spyOn(View.prototype, 'render'));
  await open();
  // Forgets the renders of the mount but goes on counting.
  for (const counter of counters) counter.mockClear();
  // One `act` for each report, as a shared one could draw the three positions in a single render.
  for (const position of [61, 62, 65]) act(() => players[0]!.set({ position }));
  expect(screen.getByText('1:05')).toBeTruthy();
  expect(screen.getByText('1:30')).toBeTruthy();
  expect(counters.map(({ mock }) => mock.calls.length)).toEqual([0, 0, 0]);
});

// The engine is keyed by id and address. A new title leaves the key alone, so the first engine
// goes on; id 2 changes it, so the first player is released and a second one made. `onRef` is
// called once for each of the two engines.
test('two recordings with the same address are played one after the other, each by an engine of its own', async () => {
  const onRef = jest.fn<void, [MediaPlayback]>();
  const { rerender } = await open(<MediaPlayerComponent value={value} onRef={onRef} />);
  rerender(<MediaPlayerComponent value={{ ...value, title: 'The same' }} onRef={onRef} />);
  expect(players).toHaveLength(1);
  rerender(<MediaPlayerComponent value={{ ...value, id: 2 }} onRef={onRef} />);
  await wait(0);
  expect(players.map(({ released }) => released)).toEqual([true, false]);
  expect(onRef).toHaveBeenCalledTimes(2);
});

// The flag is set before these tests and put back after them, because the tests below read the
// same object. `film` can be built beforehand, since the configuration is read when it is
// rendered.
describe("with the studio's `legacy_player`", () => {
  beforeAll(() => void (configuration.legacy_player = true));
  afterAll(() => void (configuration.legacy_player = false));

  const onRef = jest.fn<void, [MediaPlayback]>();
  const onError = jest.fn();
  const film = <MediaPlayerComponent value={{ ...value, type: 'video' }} delay={200} onRef={onRef} onError={onError} />;
  // The mock is shared with the element, so calls from the test before have to be dropped.
  beforeEach(() => void onRef.mockClear());

  // With a delay of 200 ms there is no player after 100 ms and one after 200 ms. The press comes
  // while the button is still busy, and the later `loaded` report must not start the film against
  // the customer's wish.
  test('a film that is paused while it loads stays on pause', async () => {
    render(film);
    await wait(100);
    expect(players).toHaveLength(0);
    await wait(100);
    expect([players.length, onRef.mock.calls.length]).toEqual([1, 1]);
    // User events wait between their steps, and with fake timers they would wait forever unless
    // they can move the clock themselves.
    const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
    await user.press(screen.getByRole('button', { name: 'Pause', busy: true }));
    await act(async () => players[0]!.set({ loaded: true }));
    await wait(1000);
    expect(players[0]!.status().playing).toBe(false);
    expect(screen.getByRole('button', { name: 'Play', busy: false })).toBeTruthy();
  });

  // Leaving at 100 ms falls within the delay of 200 ms, so no player may ever be made. Leaving at
  // 300 ms comes after it, so the one player has to be released. `onRef` is called as often as
  // there are players: 0 and 1 times.
  test.each([100, 300])('a host that goes after %d ms leaves nothing behind', async (time) => {
    const { unmount } = render(film);
    await wait(time);
    unmount();
    // Long enough for a forgotten timer to go off and show up in the counts.
    await wait(1000);
    expect(players.map(({ released }) => released)).toEqual(time > 200 ? [true] : []);
    expect([onRef.mock.calls.length, onError.mock.calls.length]).toEqual([players.length, 0]);
  });
});

test('hidden controls come back by the one button that is left, and by the host', async () => {
  let host: PlayerFocus | undefined;
  const onToggleControls = jest.fn();
  // Defined once outside `draw`, so that a new render passes the same function and the effect that
  // hands over the controls does not run again.
  const keep = (focus: PlayerFocus) => (host = focus);
  const draw = (hideControls = false) => (
    <MediaPlayerComponent
      value={value}
      hideControls={hideControls}
      onToggleControls={onToggleControls}
      onComponentRef={keep}
    />
  );
  const { rerender } = await open(draw());
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  await wait(5000);
  // The overlay fades for 200 ms, and its buttons count until it is gone.
  await wait(300);
  expect(screen.getAllByRole('button')).toHaveLength(1);
  expect(onToggleControls).toHaveBeenLastCalledWith(false);

  await user.press(screen.getByRole('button', { name: 'Player controls', expanded: false }));
  expect(screen.getByRole('button', { name: '15 seconds back' })).toBeTruthy();

  // `hideControls` covers what the view model holds without changing it. So `focus` shows nothing
  // while the prop is set, and Pause is back as soon as it is taken away, with no further press.
  rerender(draw(true));
  await wait(300);
  act(() => host!.focus());
  expect(screen.queryByRole('button', { name: 'Pause' })).toBeNull();
  rerender(draw());
  expect(screen.getByRole('button', { name: 'Pause' })).toBeTruthy();
});

// The slider is missing because the list has no `changePlaybackPosition`, not because the stream
// is live. The host's `play` is drawn as Pause, since the recording is playing.
test("the host's controls are drawn: on, off, live, and those that only keep their place", async () => {
  // Shared by the disabled button and the toggle, so one call at the end proves that only the
  // toggle passed its press on.
  const onPress = jest.fn().mockResolvedValue(undefined);
  const interactions: MediaInteraction[] = [
    { type: 'tertiary', action: 'prev', disabled: true, invisible: true },
    { type: 'secondary', action: 'backward', disabled: true, options: { interval: 15 }, onPress },
    { type: 'primary', action: 'play', onPress },
    { type: 'tertiary', action: 'favourite', value: true },
  ];
  await open(<MediaPlayerComponent value={{ ...value, live_playback: true }} interactions={interactions} />);
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  expect(screen.queryByLabelText('Previous')).toBeNull();
  expect(screen.queryByRole('slider')).toBeNull();
  expect(screen.getByRole('switch', { name: 'Favourite', checked: true })).toBeTruthy();
  await user.press(screen.getByLabelText('15 seconds back'));
  expect(onPress).not.toHaveBeenCalled();
  await user.press(screen.getByRole('button', { name: 'Pause' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(players[0]!.status().playing).toBe(false);
});
