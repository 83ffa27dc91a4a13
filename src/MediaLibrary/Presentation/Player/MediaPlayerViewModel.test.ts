/*
 * Runs the view model with a real `VideoPlayback` on top of a fake player. The tests press through
 * the view model and make the fake report, then compare `viewData` with the player's own status.
 * Most of them start with `open`, which connects the parts in the order that the component does.
 * Time is fake, so waiting for a report means moving the clock.
 */
import type { MediaInteraction } from '#/MediaLibrary/types';
import { createPlayer, players } from '#/Platform/Playback/fakes/player';
import { MediaPlayerViewModel } from './MediaPlayerViewModel';
import { VideoPlayback } from './Playback/VideoPlayback';
import type { PlayerValue } from './types';

const configuration = { visibility_duration: 5000, legacy_player: false };
/**
 * Shared by the tests, which spread it into a new record when they need another one.
 */
const recording: PlayerValue = { id: 1, url: 'https://lumet.test/a.mp3', duration: 90 };

let viewModel: MediaPlayerViewModel;
/**
 * Set by `open`, whereas the view model is made anew for each test.
 */
let playback: VideoPlayback;

beforeEach(() => {
  // Before anything is built, so that timers started later are already the fake ones.
  jest.useFakeTimers();
  players.length = 0;
  viewModel = new MediaPlayerViewModel({ execute: () => configuration });
});

afterEach(async () => {
  // The engine goes first, while the timers are still fake and the view model still listens; the
  // real clock comes back last.
  await playback.destroy();
  viewModel.onDestroy();
  jest.useRealTimers();
});

/** Mounts an engine as the player component does. */
const open = async (value: PlayerValue, duration = value.duration ?? 0) => {
  // Tells the view model of the recording before there is an engine, so its length comes from the
  // record at first.
  viewModel.init(value);
  playback = new VideoPlayback({ getImageFile: () => undefined }, () => {});
  await playback.setPlayback(createPlayer());
  await playback.load({ ...value, type: 'audio', interactions: [] });
  // The view model has to listen before the player reports below, or it would miss that the
  // recording has loaded.
  viewModel.setRef(playback);
  const player = players.at(-1)!;
  // The length is a parameter of its own, so that a player can know it when the record does not.
  player.set({ loaded: true, duration });
  // Gives the reports time to pass through the engine to the view model.
  await jest.advanceTimersByTimeAsync(200);
  return player;
};

// Back from 10 gives -5, which becomes 0. On from 85 gives 100, which the view model cuts to 90;
// the 88 that is expected is where the engine then puts the player. In the last case 20 + 15 = 35
// fits, because the length of 90 came from the player.
test.each([
  ['back at the beginning', recording, 10, 'onSkipBack', 0],
  ['on near the end', recording, 85, 'onSkipUp', 88],
  ['on in a recording whose record has no length', { ...recording, duration: undefined }, 20, 'onSkipUp', 35],
] as const)('skips %s', async (_, value, position, skip, expected) => {
  const player = await open(value, 90);
  // Reported first, since a skip counts from the time that is shown.
  player.set({ position });
  await viewModel[skip]();
  expect([player.status().position, viewModel.viewData.currentTime]).toEqual([expected, expected]);
  expect(viewModel.viewData.endTime).toBe(90);
});

// Buffering has to reach the view model as `loading` before the skip, as that is what makes it
// return early.
test('a seek while it loads is ignored', async () => {
  const player = await open(recording);
  player.set({ position: 30, buffering: true });
  await jest.advanceTimersByTimeAsync(200);
  expect(viewModel.viewData.loading).toBe(true);
  await viewModel.onSkipUp();
  expect(player.status().position).toBe(30);
});

test('a spinner shows only for a seek that takes its time', async () => {
  await open(recording);
  // The promise gets its real `finish` as soon as `seekTo` is called, so the test decides when the
  // seek ends.
  let finish = () => {};
  jest.spyOn(playback, 'seekTo').mockReturnValue(new Promise((resolve) => (finish = () => resolve(playback))));
  // Not awaited: the new time is shown at once, while the engine has yet to answer. The spinner
  // follows after 100 ms.
  const seek = viewModel.onSeekTo(40);
  expect(viewModel.viewData).toMatchObject({ currentTime: 40, loading: false });
  await jest.advanceTimersByTimeAsync(100);
  expect(viewModel.viewData.loading).toBe(true);
  finish();
  await seek;
  expect(viewModel.viewData.loading).toBe(false);
});

test('why a press failed is told until another works or another recording opens', async () => {
  await open(recording);
  const fail = async () => {
    // Only the next call fails. Later ones reach the real engine again.
    jest.spyOn(playback, 'pause').mockRejectedValueOnce(new Error('Playback is not initialized!'));
    await viewModel.onPlayPause();
    expect(viewModel.viewData.message).toBe('Playback is not initialized!');
  };
  await fail();
  await viewModel.onSeekTo(5);
  expect(viewModel.viewData.message).toBe('');
  // A press calls `pause` only while `isPlayed` is true, and the first failure left it false.
  // Playing through the engine turns it back, so that the second failure can happen.
  await playback.play();
  await fail();
  // Only the length differs, so it is still the same recording and the message stays.
  viewModel.init({ ...recording, duration: 80 });
  expect(viewModel.viewData.message).not.toBe('');
  // Two recordings can have the same address.
  viewModel.init({ ...recording, id: 2 });
  expect(viewModel.viewData).toMatchObject({ message: '', currentTime: 0, isPlayed: true });
});

// No engine is needed, as `init` alone sets what is shown. `position` goes before
// `playback_progress`, so 40 wins over 5. The second record needs another id, or it would keep the
// time of the first; it says nothing about playing and so counts as playing.
test('a recording that was played already is shown as it was', () => {
  viewModel.init({ ...recording, playback_progress: 5, position: 40, isPlaying: false });
  expect(viewModel.viewData).toMatchObject({ currentTime: 40, isPlayed: false, endTime: 90, isPlayerLoaded: true });
  viewModel.init({ ...recording, id: 2, playback_progress: 5 });
  expect(viewModel.viewData).toMatchObject({ currentTime: 5, isPlayed: true });
});

test('a press while the recording loads pauses it, and the next one lets it play', async () => {
  const player = await open(recording);
  player.set({ buffering: true });
  await jest.advanceTimersByTimeAsync(200);
  // Puts the button and the player side by side, to show that they agree.
  const getToggle = () => {
    const { action, loading } = viewModel.getInteractions([{ action: 'play' }])[0]!;
    return [action, loading, player.status().playing];
  };
  expect(getToggle()).toEqual(['pause', true, true]);
  await viewModel.onPlayPause();
  // The player still buffers, yet the button is no longer busy: a pause ends the loading for the
  // customer.
  expect(getToggle()).toEqual(['play', false, false]);
  await viewModel.onPlayPause();
  expect(getToggle()[2]).toBe(true);
});

test('plays and pauses after what the host does at a press', async () => {
  const player = await open(recording);
  // The assertion runs in the middle of the press and fails if the engine is paused before the
  // host is done.
  const onPress = jest.fn(async () => expect(player.status().playing).toBe(true));
  const heart: MediaInteraction = { action: 'favourite' };
  const [first, toggle] = viewModel.getInteractions([heart, { action: 'play', onPress }]);
  expect([first, toggle!.action]).toEqual([heart, 'pause']);
  await toggle!.onPress!();
  expect([onPress.mock.calls.length, player.status().playing]).toEqual([1, false]);
  // Without a list from the host the view model gives its own four, and the toggle among them
  // already offers to play.
  expect(viewModel.getInteractions().map(({ action }) => action)).toEqual([
    'backward',
    'play',
    'forward',
    'changePlaybackPosition',
  ]);
});
