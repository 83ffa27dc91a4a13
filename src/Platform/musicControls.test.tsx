import { musicControls } from './musicControls';

const mockCalls: string[] = [];
const mockCovers: unknown[] = [];

jest.mock('react-native-audio-api', () => ({
  PlaybackNotificationManager: {
    show: async ({ artwork }: { artwork?: string }) => {
      mockCalls.push('show');
      mockCovers.push(artwork);
    },
    hide: async () => mockCalls.push('hide'),
    enableControl: async (command: string, on: boolean) => mockCalls.push(`${command} ${on}`),
    addEventListener: () => ({ remove: () => {} }),
  },
}));

beforeEach(() => {
  musicControls.reset();
  mockCalls.length = mockCovers.length = 0;
});

test('every command is set on or off after the entry shows, and none after it is gone', async () => {
  musicControls.enable('play');
  musicControls.enable('nextTrack');
  musicControls.show({ title: 'Calm tones', playing: true });
  await jest.advanceTimersByTimeAsync(0);
  musicControls.show({ title: 'Calm tones', playing: false });
  musicControls.reset();
  musicControls.enable('pause');
  await jest.advanceTimersByTimeAsync(0);
  expect(mockCalls[0]).toBe('show');
  expect(mockCalls).toEqual(expect.arrayContaining(['play true', 'nextTrack true', 'pause false', 'seekTo false']));
  expect(mockCalls.at(-1)).toBe('hide');
});

test('a cover is loaded once, by its plain path, and goes with its entry', async () => {
  const artwork = 'file:///cache/calm%20tones.png';
  musicControls.show({ title: 'Calm tones', artwork, playing: true });
  musicControls.show({ title: 'Calm tones', artwork, playing: false });
  await jest.advanceTimersByTimeAsync(0);
  expect(mockCovers).toEqual(['/cache/calm tones.png', undefined]);
  expect(mockCalls).not.toContain('hide');
  musicControls.show({ title: 'Without a cover', playing: true });
  musicControls.show({ title: 'Calm tones', artwork, playing: true });
  await jest.advanceTimersByTimeAsync(0);
  expect(mockCalls.filter((call) => call === 'hide')).toHaveLength(1);
  expect(mockCovers.at(-1)).toBe('/cache/calm tones.png');
});
