import { network } from '#/Platform/fakes/network';
import { createPlayer, players } from '#/Platform/fakes/player';
import type { MediaPlayback, PlaybackSource } from '../types';
import { VideoPlayback } from './VideoPlayback';

const source: PlaybackSource = { url: 'https://lumet.test/a.mp3', type: 'audio', duration: 90, interactions: [] };
const images = { getImageFile: () => undefined };

/** What every host of an engine counts on, whichever engine plays. */
describe.each<[string, () => MediaPlayback]>([['PlaybackView', () => new VideoPlayback(images, () => {})]])(
  'the handle of %s',
  (_, create) => {
    let playback: MediaPlayback;
    const states: string[] = [];

    beforeEach(() => {
      jest.useFakeTimers();
      players.length = states.length = 0;
      playback = create();
      playback.onStateUpdate((state) => states.push(state));
    });

    afterEach(async () => {
      await playback.destroy();
      jest.useRealTimers();
    });

    const settle = () => jest.advanceTimersByTimeAsync(1000);
    const start = async (change: Partial<PlaybackSource> = {}) => {
      await playback.setPlayback(createPlayer());
      await playback.load({ ...source, ...change });
      players[0]!.set({ loaded: true });
      await settle();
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
      const player = await start({ playback_progress: 12 });
      expect([player.source?.position, player.status().playing, states.at(-1)]).toEqual([12, true, 'play']);
      expect(states).toContain('loading');
      await playback.pause();
      await settle();
      expect([player.status().playing, states.at(-1)]).toEqual([false, 'pause']);
      await playback.play();
      await settle();
      expect([player.status().playing, states.at(-1)]).toEqual([true, 'play']);
      expect([playback.getURL(), playback.getType(), playback.getDuration()]).toEqual([source.url, 'audio', 90]);
    });

    test('tells the position and each seek', async () => {
      const player = await start();
      player.set({ position: 20 });
      await settle();
      const positions: number[] = [];
      const seeks = jest.fn();
      playback.onPositionUpdate((position) => positions.push(position));
      playback.onSeek(seeks);
      await playback.seekTo(40);
      await settle();
      expect([positions[0], positions.at(-1), await playback.getPosition()]).toEqual([20, 40, 40]);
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
      expect([player.status().position, player.status().playing, states.at(-1)]).toEqual([0, true, 'play']);
    });

    test('a listener that was removed or whose engine has gone hears nothing', async () => {
      const player = await start();
      const removed = jest.fn();
      playback.onPositionUpdate(removed).remove();
      const kept = jest.fn();
      playback.onPositionUpdate(kept);
      player.set({ position: 1 });
      await settle();
      await playback.destroy();
      player.set({ position: 2 });
      await settle();
      expect([removed.mock.calls.length, kept.mock.calls, player.released]).toEqual([1, [[0], [1]], true]);
      expect([network.listenerCount, jest.getTimerCount()]).toEqual([0, 0]);
    });
  },
);
