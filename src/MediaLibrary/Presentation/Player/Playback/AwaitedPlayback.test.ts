import { appState } from '#/Platform/Device/fakes/appState';
import { musicControls } from '#/Platform/Playback/fakes/musicControls';
import { createPlayer, type FakePlayer, players } from '#/Platform/Playback/fakes/player';
import type { PlayerError, PlayerErrorCode } from '#/Platform/Playback/types';
import type { PlaybackSource } from '../types';
import { AwaitedPlayback } from './AwaitedPlayback';

const url = 'https://lumet.test/a.mp3';
const interactions = ['prev', 'backward', 'play', 'forward', 'changePlaybackPosition', 'next', 'share'].map(
  (action) => ({ action }),
);
const source: PlaybackSource = { id: 1, title: 'Calm tones', url, type: 'audio', duration: 90, interactions };
const images = { getImageFile: () => undefined };

let playback: AwaitedPlayback;
let player: FakePlayer;
const states: string[] = [];
const errors: unknown[] = [];

const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
const failure = (code: PlayerErrorCode, message = '') => Object.assign(new Error(message), { code });

/** The first `times` loads fail, the others succeed. */
const failLoads = (times: number, code: PlayerErrorCode) => {
  const load = player.load.bind(player);
  return jest.spyOn(player, 'load').mockImplementation((next) => {
    load(next);
    const fails = times-- > 0;
    // Without a player the call itself fails.
    if (fails && code === 'E_VIDEO_NOTCREATED') throw failure(code);
    setTimeout(() => (fails ? player.fail(failure(code)) : player.set({ loaded: true })), 1);
  });
};

const playAt = async (position: number, change: Partial<PlaybackSource> = {}) => {
  const loading = playback.load({ ...source, playback_progress: position, ...change });
  player.set({ loaded: true });
  await loading;
  states.length = 0;
};

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));
  players.length = states.length = errors.length = 0;
  playback = new AwaitedPlayback(images, ({ code }) => errors.push(code));
  await playback.setPlayback(createPlayer());
  player = players[0]!;
  playback.onStateUpdate((state) => states.push(state));
});

afterEach(async () => {
  await playback.destroy();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test.each<[string, Partial<PlaybackSource>, number, number, boolean]>([
  ['up to the next tenth of a second', {}, 61.23, 61.3, false],
  ['until the end that the studio tells', { duration: 120.37 }, 120.21, 120.3, true],
  ['until that of the file when the studio tells none', { duration: undefined }, 150, 150, true],
  ['without an end when the stream is live', { live_playback: true }, 100, 100, false],
])('the position counts %s', async (_, change, position, told, isOver) => {
  const onFinish = jest.fn();
  playback.onFinish(onFinish);
  await playAt(0, change);
  player.set({ position, duration: 150 });
  await wait(0.5);
  expect([await playback.getPosition(), onFinish.mock.calls.length]).toEqual([told, isOver ? 1 : 0]);
  expect([player.status().playing, states.at(-1) === 'pause']).toEqual([!isOver, isOver]);
});

test('a wait for data counts as loading until the player goes on', async () => {
  await playAt(30);
  player.set({ buffering: true });
  expect(states).toEqual(['loading']);
  player.set({ buffering: false, position: 31 });
  expect(states).toEqual(['loading', 'play']);
});

test.each<[PlayerErrorCode, PlayerErrorCode, string]>([
  ['E_AUDIO_NOPLAYER', 'E_AUDIO_NOPLAYER', 'The player has gone'],
  ['E_VIDEO_NOTCREATED', 'E_VIDEO_NOTCREATED', 'The player has gone'],
  ['E_LOAD_ERROR', 'E_LOAD_ERROR', 'The network connection was lost'],
  ['E_VIDEO_TAGINCORRECT', 'E_LOAD_ERROR', 'Source error: unexpected end of stream'],
])('after %s, then %s, the recording is loaded once a second until it plays: %s', async (code, next, message) => {
  await playAt(30);
  const load = failLoads(3, next);
  player.fail(failure(code, message));
  await wait(2.5);
  expect([load.mock.calls.length, states.includes('pause'), states.at(-1)]).toEqual([3, false, 'loading']);
  await wait(1);
  expect([load.mock.calls.length, player.source?.position, player.status().playing]).toEqual([4, 30, true]);
  expect([states.at(-1), errors]).toEqual(['play', []]);
});

test('what the customer presses during a recovery counts', async () => {
  await playAt(30);
  const load = failLoads(2, 'E_LOAD_ERROR');
  player.fail(failure('E_LOAD_ERROR'));
  await wait(0.7);
  await playback.seekTo(50);
  await playback.pause();
  await wait(3);
  expect([load.mock.calls.length, player.source?.position, player.status().playing]).toEqual([3, 50, false]);
  expect(states.at(-1)).toBe('pause');
});

test('a recovery ends with the engine', async () => {
  await playAt(30);
  const load = failLoads(9, 'E_LOAD_ERROR');
  player.fail(failure('E_LOAD_ERROR'));
  await wait(1);
  await playback.destroy();
  load.mockClear();
  await wait(5);
  expect([load.mock.calls.length, players.length, jest.getTimerCount(), errors]).toEqual([0, 1, 0, []]);
});

test('a recording that the server refuses is not waited for', async () => {
  await playAt(30);
  const load = failLoads(9, 'E_LOAD_ERROR');
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(null, { status: 404 }));
  player.fail(failure('E_LOAD_ERROR'));
  await wait(5);
  expect([load.mock.calls.length, errors, states.at(-1)]).toEqual([1, ['E_LOAD_ERROR'], 'pause']);
});

test('a failure that no reload helps against is told, and a press is another try', async () => {
  await playAt(30);
  player.fail(failure('E_VIDEO_TAGINCORRECT'));
  await wait(2);
  expect([errors, states.at(-1)]).toEqual([['E_VIDEO_TAGINCORRECT'], 'pause']);
  failLoads(0, 'E_LOAD_ERROR');
  await playback.play();
  await wait(0.1);
  expect([player.source?.position, player.status().playing, states.at(-1)]).toEqual([30, true, 'play']);
});

test.each<['audio' | 'video', number, boolean]>([
  ['video', 3, true],
  ['video', 4, false],
  ['audio', 1, false],
])('%s that is refused %d times plays: %s', async (type, times, plays) => {
  failLoads(times, 'E_VIDEO_TAGINCORRECT');
  const loading = playback.load({ ...source, type }).then(
    () => true,
    () => false,
  );
  await wait(0.2);
  expect([await loading, player.status().playing && states.at(-1) === 'play']).toEqual([plays, plays]);
});

test.each([
  ['past the end', 100, 90],
  ['before the beginning', -5, 0],
])('a seek %s', async (_, position, target) => {
  await playAt(30);
  await playback.pause();
  await playback.seekTo(position);
  expect([player.status().position, await playback.getPosition()]).toEqual([target, target]);
});

test('a seek that the player is too busy for is tried once more', async () => {
  await playAt(30);
  const seek = jest.spyOn(player, 'seek').mockImplementationOnce(() => {
    throw failure('E_AV_SEEKING');
  });
  const seeking = playback.seekTo(50);
  await wait(0.2);
  await seeking;
  expect([seek.mock.calls.length, player.status().position]).toEqual([2, 50]);

  seek.mockImplementation(() => {
    throw failure('E_AV_SEEKING');
  });
  const refusal = playback.seekTo(60).catch(({ code }: PlayerError) => code);
  await wait(0.2);
  expect([await refusal, states.at(-1)]).toEqual(['E_AV_SEEKING', 'play']);
});

test('a seek loads until the player is there, or a few seconds', async () => {
  await playAt(30);
  jest.spyOn(player, 'seek').mockReturnValue();
  void playback.seekTo(50);
  await wait(1);
  expect(states.at(-1)).toBe('loading');
  player.set({ position: 50.4 });
  await wait(0);
  expect(states.at(-1)).toBe('play');
  void playback.seekTo(70);
  await wait(4);
  expect(states.at(-1)).toBe('loading');
  await wait(1);
  expect(states.at(-1)).toBe('play');
});

test('the lock screen leads to the recordings before and after, and is brought up to date behind the application', async () => {
  const onNext = jest.fn();
  const onPrevious = jest.fn();
  playback.onNextTrack(onNext);
  playback.onPrevTrack(onPrevious);
  await playAt(30);
  musicControls.press('nextTrack');
  musicControls.press('previousTrack');
  expect([onNext.mock.calls.length, onPrevious.mock.calls.length]).toEqual([1, 1]);
  player.set({ position: 40 });
  await wait(0.5);
  appState.set('background');
  expect(musicControls.entry).toMatchObject({ title: 'Calm tones', duration: 90, position: 40, playing: true });
});

test('a live stream can not be positioned on the lock screen', async () => {
  await playAt(0, { live_playback: true });
  expect([...musicControls.enabled]).toEqual(['previousTrack', 'play', 'pause', 'nextTrack']);
});

test('an engine that goes while it loads leaves nothing behind', async () => {
  const loading = playback.load(source);
  await playback.destroy();
  await loading;
  expect([player.released, musicControls.entry, jest.getTimerCount()]).toEqual([true, null, 0]);
});
