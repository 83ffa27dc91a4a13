/*
 * Checks the phone's lock screen controls against a mocked notification manager that writes its
 * calls into `mockCalls` and the covers into `mockCovers`. The controls are one object for all
 * tests, so each test begins with a reset whose calls are wiped. They work through promises, so
 * the tests call `settle` before they read the lists.
 */
import { Platform } from 'react-native';
import { musicControls } from './musicControls';

/**
 * Jest lifts `jest.mock` above the other statements and lets its factory use outer variables only
 * if their names begin with `mock`.
 */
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

/**
 * Moves the clock by nothing, yet lets waiting promises run on.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(async () => {
  musicControls.reset();
  await settle();
  mockCalls.length = mockCovers.length = 0;
});

afterEach(() => jest.restoreAllMocks());

test('every command is set on or off after the entry shows, the cover comes last, and nothing after the end', async () => {
  musicControls.enable('play');
  musicControls.enable('nextTrack');
  musicControls.show({ title: 'Calm tones', artwork: 'file:///cache/calm%20tones.png', playing: true });
  await settle();
  expect([mockCalls[0], mockCalls.at(-1)]).toEqual(['show', 'show']);
  expect(mockCalls).toEqual(expect.arrayContaining(['play true', 'nextTrack true', 'pause false', 'seekTo false']));
  expect(mockCovers).toEqual([undefined, '/cache/calm tones.png']);
  musicControls.show({ title: 'Calm tones', artwork: 'file:///cache/calm%20tones.png', playing: false });
  await settle();
  // The cover is the same, so only one `show` is added to the two before.
  expect(mockCovers).toHaveLength(3);
  musicControls.reset();
  // Belongs to the same update as the reset: without an entry the lock screen is hidden and the
  // button is never told.
  musicControls.enable('pause');
  await settle();
  expect(mockCalls.at(-1)).toBe('hide');
});

test.each<[typeof Platform.OS, string[]]>([
  // Behind the application Android may refuse an entry after another one was hidden.
  ['android', ['show', 'play false', 'nextTrack true', 'show']],
  // A cover goes with its entry alone.
  ['ios', ['hide', 'show']],
])(
  'on %s the entry of the next recording takes the place of the one before, also without a cover',
  async (os, calls) => {
    jest.replaceProperty(Platform, 'OS', os);
    musicControls.enable('play');
    musicControls.show({ title: 'Calm tones', artwork: 'file:///cache/calm.png', playing: true });
    await settle();
    mockCalls.length = mockCovers.length = 0;
    musicControls.reset();
    musicControls.enable('nextTrack');
    musicControls.show({ title: 'Rain', playing: true });
    await settle();
    // On iOS the new entry is told every command again; those calls are cut off here.
    expect(mockCalls.slice(0, calls.length)).toEqual(calls);
    // Android needs the empty cover to lose the old one, while the entry on iOS is new and never
    // had any.
    expect(mockCovers.at(-1)).toBe(os === 'android' ? '' : undefined);
  },
);
