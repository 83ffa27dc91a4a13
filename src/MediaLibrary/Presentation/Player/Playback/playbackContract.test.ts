import { appState } from '#/Platform/Device/fakes/appState';
import { network } from '#/Platform/Device/fakes/network';
import { musicControls } from '#/Platform/Playback/fakes/musicControls';
import { createPlayer, players } from '#/Platform/Playback/fakes/player';
import { endDueTimers } from '#/Platform/Playback/steadyTimer';
import type { MediaPlayback, PlaybackSource } from '../types';
import { AwaitedPlayback } from './AwaitedPlayback';
import { VideoPlayback } from './VideoPlayback';

const source: PlaybackSource = { url: 'https://lumet.test/a.mp3', type: 'audio', duration: 90, interactions: [] };
const errors: unknown[] = [];
const images = { getImageFile: () => undefined };

/** What every host of an engine counts on, whichever engine plays. */
describe.each<[string, () => MediaPlayback]>([
  ['PlaybackView', () => new VideoPlayback(images, (error) => errors.push(error))],
  ['PlaybackView_Deprecated', () => new AwaitedPlayback(images, (error) => errors.push(error))],
])('the handle of %s', (_, create) => {
  let playback: MediaPlayback;
  const states: string[] = [];

  beforeEach(() => {
    jest.useFakeTimers();
    players.length = states.length = errors.length = 0;
    playback = create();
    playback.onStateUpdate((state) => states.push(state));
  });

  afterEach(async () => {
    await playback.destroy();
    jest.useRealTimers();
  });

  /** A second, in which the player moves on when it plays. */
  const settle = async () => {
    for (let time = 0; time < 1; time += 0.25) {
      const { loaded, playing, position } = players[0]!.status();
      if (loaded && playing) players[0]!.set({ position: position + 0.25 });
      await jest.advanceTimersByTimeAsync(250);
    }
  };
  const load = async (change: Partial<PlaybackSource> = {}) => {
    const loading = playback.load({ ...source, ...change });
    players[0]!.set({ loaded: true });
    await loading;
    await settle();
  };
  const start = async (change: Partial<PlaybackSource> = {}) => {
    await playback.setPlayback(createPlayer());
    await load(change);
    return players[0]!;
  };

  test('without a player nothing can be played', async () => {
    for (const press of [playback.play(), playback.pause(), playback.seekTo(5)])
      await expect(press).rejects.toThrow('Playback is not initialized!');
    await playback.setPlayback(createPlayer());
    await expect(playback.play()).rejects.toThrow('Track is not loaded!');
    await expect(playback.reload()).resolves.toBe(playback);
  });

  test('plays from where the recording begins, pauses and goes on', async () => {
    const player = await start({ playback_progress: 12, mime_type: 'audio/mpegurl' });
    expect(player.source).toMatchObject({ position: 12, mimeType: 'audio/mpegurl' });
    expect([player.status().playing, states.at(-1)]).toEqual([true, 'play']);
    expect(states).toContain('loading');
    await playback.pause();
    await settle();
    expect([player.status().playing, states.at(-1)]).toEqual([false, 'pause']);
    await playback.play();
    await settle();
    expect([player.status().playing, states.at(-1)]).toEqual([true, 'play']);
    expect([playback.getURL(), playback.getType(), playback.getDuration()]).toEqual([source.url, 'audio', 90]);
  });

  test('a pause while it loads counts at once, and a seek on pause is no loading', async () => {
    await playback.setPlayback(createPlayer());
    const loading = playback.load(source);
    expect(states.at(-1)).toBe('loading');
    await playback.pause();
    expect(states.at(-1)).toBe('pause');
    states.length = 0;
    players[0]!.set({ loaded: true });
    await loading;
    await playback.seekTo(40);
    await settle();
    expect([players[0]!.status().playing, players[0]!.status().position]).toEqual([false, 40]);
    expect(new Set(states)).toEqual(new Set(['pause']));
  });

  test('tells the position and each seek', async () => {
    const player = await start();
    player.set({ position: 19 });
    await settle();
    const positions: number[] = [];
    const seeks = jest.fn();
    playback.onPositionUpdate((position) => positions.push(position));
    playback.onSeek(seeks);
    await playback.seekTo(40);
    await settle();
    expect([positions[0], positions.at(-1), await playback.getPosition()]).toEqual([20, 41, 41]);
    expect(seeks).toHaveBeenCalledTimes(1);
  });

  test('pauses at the end, tells it once, and begins anew when it is played again', async () => {
    const player = await start();
    const ends = jest.fn();
    playback.onFinish(ends);
    player.set({ position: 90, finished: true, playing: false });
    await settle();
    expect([ends.mock.calls.length, states.at(-1)]).toEqual([1, 'pause']);
    await playback.play();
    await settle();
    expect([player.status().position, player.status().playing, states.at(-1)]).toEqual([1, true, 'play']);
  });

  test('a listener that was removed or whose engine has gone hears nothing', async () => {
    const player = await start();
    const removed = jest.fn();
    playback.onPositionUpdate(removed).remove();
    const kept = jest.fn();
    playback.onPositionUpdate(kept);
    await settle();
    expect(kept).toHaveBeenLastCalledWith(2);
    kept.mockClear();
    await playback.destroy();
    player.set({ position: 5 });
    await settle();
    expect([removed.mock.calls.length, kept.mock.calls.length, player.released]).toEqual([1, 0, true]);
    expect([network.listenerCount, appState.listenerCount, jest.getTimerCount()]).toEqual([0, 0, 0]);
  });

  test.each([true, false])('the download takes over where the stream is; playing: %s', async (isPlaying) => {
    const player = await start({ playback_progress: 29 });
    if (!isPlaying) await playback.pause();
    const { position } = player.status();
    await load({ url: 'file:///a.mp3', position: 5, playback_progress: 5, isPlaying: true });
    expect(player.source).toMatchObject({ uri: 'file:///a.mp3', position });
    expect([player.status().playing, states.at(-1)]).toEqual([isPlaying, isPlaying ? 'play' : 'pause']);
  });

  test.each<[string, Partial<PlaybackSource>, number, boolean]>([
    ['as it was left', { position: 40, isPlaying: false, playback_progress: 5 }, 40, false],
    ['anew after its end', { playback_progress: 90 }, 0, true],
  ])('a recording begins %s', async (_name, change, position, isPlaying) => {
    const player = await start(change);
    expect([player.source?.position, player.status().playing]).toEqual([position, isPlaying]);
  });

  test('stands on pause without an error when a browser refuses sound', async () => {
    await playback.setPlayback(createPlayer());
    players[0]!.refusal = Object.assign(new Error(), { name: 'NotAllowedError' });
    await load();
    expect([errors, states.at(-1)]).toEqual([[], 'pause']);
  });

  test('a lost connection is no pause, and the recording goes on where it was', async () => {
    const player = await start({ playback_progress: 29 });
    states.length = 0;
    player.fail({ code: 'E_LOAD_ERROR', message: 'The network connection was lost' });
    await jest.advanceTimersByTimeAsync(1500);
    player.set({ loaded: true });
    await settle();
    expect([player.source?.position, player.status().playing, states.at(-1)]).toEqual([30, true, 'play']);
    expect([states.includes('pause'), errors]).toEqual([false, []]);
  });

  test('behind the application, where no timer runs, a telephone call is told and a lost connection overcome', async () => {
    const player = await start({ id: 1, title: 'Calm tones' });
    player.set({ playing: false });
    expect([states.at(-1), musicControls.entry?.playing]).toEqual(['pause', false]);
    player.set({ playing: true });
    expect([states.at(-1), musicControls.entry?.playing]).toEqual(['play', true]);
    const load = jest.spyOn(player, 'load');
    for (let tries = 0; tries < 3; tries++) {
      player.fail({ code: 'E_LOAD_ERROR', message: 'The network connection was lost' });
      for (let time = 0; time < 5; time += 0.5) {
        jest.setSystemTime(Date.now() + 500);
        endDueTimers();
        await jest.advanceTimersByTimeAsync(0);
      }
    }
    expect([load.mock.calls.length >= 3, states.at(-1), errors]).toEqual([true, 'loading', []]);
  });

  /** Two sounds at a time, such as that of a booking beside the mini-player. */
  const startTwo = async () => {
    await start({ id: 1, title: 'Calm tones' });
    const other = create();
    await other.setPlayback(createPlayer());
    const loading = other.load({ ...source, id: 2, title: 'Rain' });
    players[1]!.set({ loaded: true });
    await loading;
    return other;
  };
  const leftovers = () => [players.map(({ released }) => released), musicControls.entry, musicControls.listenerCount];

  test('two recordings end one after the other, each with its own sound and entry', async () => {
    const other = await startTwo();
    await playback.destroy();
    expect([musicControls.entry?.title, players[1]!.status().playing]).toEqual(['Rain', true]);
    await other.destroy();
    expect(leftovers()).toEqual([[true, true], null, 0]);
  });

  test('two recordings end in the same moment', async () => {
    const other = await startTwo();
    await Promise.all([playback.destroy(), other.destroy()]);
    expect(leftovers()).toEqual([[true, true], null, 0]);
  });
});
