import { musicControls } from './musicControls';

const mockCalls: string[] = [];

jest.mock('react-native-audio-api', () => ({
  PlaybackNotificationManager: {
    show: async () => mockCalls.push('show'),
    hide: async () => mockCalls.push('hide'),
    enableControl: async (command: string, on: boolean) => mockCalls.push(`${command} ${on}`),
    addEventListener: () => ({ remove: () => {} }),
  },
}));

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
