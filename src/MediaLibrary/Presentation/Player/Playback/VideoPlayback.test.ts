import { network } from '#/Platform/Device/fakes/network';
import { musicControls } from '#/Platform/Playback/fakes/musicControls';
import { createPlayer, type FakePlayer, players } from '#/Platform/Playback/fakes/player';
import type { PlayerError } from '#/Platform/Playback/types';
import type { PlaybackSource } from '../types';
import { VideoPlayback } from './VideoPlayback';

const url = 'https://lumet.test/a.mp3';
const source: PlaybackSource = { id: 1, title: 'Calm tones', url, type: 'audio', duration: 90, interactions: [] };
const lost: PlayerError = { code: 'E_LOAD_ERROR', message: 'The network connection was lost' };

let playback: VideoPlayback;
let player: FakePlayer;
let loads: number;
/** Every load fails. */
let isInTunnel: boolean;
const states: string[] = [];
const errors: unknown[] = [];

const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

/** What the server answers when it is asked about the file. */
const answer = (status: number) => jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(null, { status }));

beforeEach(async () => {
  jest.useFakeTimers();
  players.length = states.length = errors.length = 0;
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));
  const images = { getImageFile: (picture: unknown) => (picture ? 'file:///cache/ocean.jpg' : undefined) };
  playback = new VideoPlayback(images, ({ code }) => errors.push(code));
  await playback.setPlayback(createPlayer());
  player = players[0]!;
  loads = 0;
  isInTunnel = false;
  const load = player.load.bind(player);
  player.load = (next) => {
    loads++;
    load(next);
    if (isInTunnel) setTimeout(fail, 100);
  };
  playback.onStateUpdate((state) => states.push(state));
});

afterEach(async () => {
  await playback.destroy();
  network.reset();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const playAt = async (position: number, change: Partial<PlaybackSource> = {}) => {
  await playback.load({ ...source, ...change });
  player.set({ loaded: true, position, duration: 90 });
  await wait(1);
  loads = states.length = 0;
};

const fail = (error = lost) => player.fail(error);

test.each([
  ['past the end', 100, 88],
  ['before the beginning', -5, 0],
])('a seek %s', async (_, position, target) => {
  await playAt(30);
  await playback.seekTo(position);
  expect(player.status().position).toBe(target);
});

test.each([true, false])('after a tunnel a recording goes on where it was; playing: %s', async (isPlaying) => {
  await playAt(30);
  if (!isPlaying) await playback.pause();
  states.length = 0;
  network.set(false);
  isInTunnel = true;
  fail();
  await wait(100);
  const tries = loads;
  expect([tries > 3, tries < 10]).toEqual([true, true]);
  // The host must not take the tunnel for a pause.
  expect(new Set(states)).toEqual(new Set([isPlaying ? 'loading' : 'pause']));
  isInTunnel = false;
  network.set(true);
  expect(loads).toBe(tries + 1);
  player.set({ loaded: true });
  await wait(1);
  expect(player.source?.position).toBe(30);
  expect([player.status().playing, states.at(-1)]).toEqual([isPlaying, isPlaying ? 'play' : 'pause']);
  expect(errors).toEqual([]);
});

test('a player that only waits is started anew when the connection comes back, and after a silent minute', async () => {
  await playAt(30);
  player.set({ buffering: true });
  await wait(1);
  network.set(false);
  expect(loads).toBe(0);
  network.set(true);
  expect([loads, player.source?.position]).toEqual([1, 30]);
  player.set({ buffering: true });
  await wait(62);
  expect(loads).toBe(2);
});

test('what has begun behind the application, where no timer runs, plays on when the connection changes', async () => {
  network.set(true);
  await playback.load(source);
  player.set({ loaded: true });
  expect(states.at(-1)).toBe('play');
  loads = 0;
  network.set({ connected: true, type: 'cellular' });
  expect(loads).toBe(0);
});

test('what the customer presses meanwhile counts', async () => {
  await playAt(30);
  fail();
  await playback.seekTo(50);
  await playback.pause();
  await wait(1);
  expect([player.source?.position, player.status().playing]).toEqual([50, false]);
  fail();
  await playback.play();
  expect([loads, player.status().playing]).toEqual([2, true]);
});

test.each([
  ['the server refuses the file', 404, ['E_LOAD_ERROR']],
  ['the server has a bad moment', 503, []],
  ['the file is there', 200, []],
])('%s', async (_, status, expected) => {
  await playAt(0);
  answer(status);
  for (let tries = 0; tries < 3; tries++) {
    if (!errors.length) fail();
    await wait(10);
  }
  expect(errors).toEqual(expected);
  expect(states.at(-1)).toBe(expected.length ? 'pause' : 'play');
});

test('a file that can not be played is reported at once, and tried again only at a press', async () => {
  await playAt(0);
  fail({ code: 'E_VIDEO_TAGINCORRECT', message: 'Decoder error' });
  expect([errors, states.at(-1)]).toEqual([['E_VIDEO_TAGINCORRECT'], 'pause']);
  network.set(true);
  await wait(100);
  expect(loads).toBe(0);
  await playback.play();
  expect(loads).toBe(1);
});

test('a short wait for data is not told', async () => {
  await playAt(30);
  player.set({ buffering: true });
  await wait(0.1);
  player.set({ buffering: false });
  await wait(1);
  expect(states).not.toContain('loading');
});

test('the lock screen shows and leads the recording until it goes', async () => {
  await playAt(30, { author: 'Lumet', background_image_url: 'https://lumet.test/ocean.jpg' });
  const artwork = 'file:///cache/ocean.jpg';
  const entry = { title: 'Calm tones', artist: 'Lumet', artwork, duration: 90, position: 30 };
  await playback.seekTo(30);
  expect(musicControls.entry).toEqual({ ...entry, playing: true });
  musicControls.press('skipForward', 15);
  musicControls.press('pause');
  await wait(1);
  expect(musicControls.entry).toEqual({ ...entry, position: 45, playing: false });
  expect(player.status()).toMatchObject({ position: 45, playing: false });
  await playback.destroy();
  expect([musicControls.entry, musicControls.listenerCount]).toEqual([null, 0]);
});

test('a film without an id is not shown on the lock screen, and a live stream can not be positioned there', async () => {
  await playAt(0, { id: undefined });
  expect(musicControls.entry).toBeNull();
  await playback.load({ ...source, url: `${url}?live`, live_playback: true });
  expect([...musicControls.enabled]).toEqual(['play', 'pause']);
});
