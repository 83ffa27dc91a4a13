/*
 * Drives `createPlayer` against a mocked `expo-video` whose player does nothing by itself. A test
 * asks for something, sends the library's events with `tell`, and then reads the status or the
 * calls that arrived at the video. Time is moved by hand, and the tests for Android have a block
 * of their own in which `Platform.OS` is replaced.
 */
import { createVideoPlayer } from 'expo-video';
import { Platform } from 'react-native';
import { createPlayer } from './player';
import { startSteadyTimer } from './steadyTimer';

type Listener = (event: object) => void;

/** Plays the system's half: it tells what happens, and notes what it is asked for. */
function system() {
  // Holds one listener for each event name, so a second one for the same event would replace the
  // first. An event without a listener is dropped by `tell`.
  const listeners = new Map<string, Listener>();
  const video = {
    currentTime: 0,
    duration: 60,
    addListener: (event: string, listener: Listener) => listeners.set(event, listener),
    replaceAsync: jest.fn(async () => {}),
    play: jest.fn(),
    pause: jest.fn(),
  };
  // Has to happen before `createPlayer` is called. The mock hands out this same object each time,
  // so two players in one test would share a video.
  jest.mocked(createVideoPlayer).mockReturnValue(video as never);
  return { video, tell: (event: string, value = {}) => listeners.get(event)?.(value) };
}

// Also gives `Platform.OS` its own value back after the tests for Android.
afterEach(() => jest.restoreAllMocks());

test('plays from the wanted position, and only once the medium is there', async () => {
  const { video, tell } = system();
  const player = createPlayer();
  player.load({ uri: 'https://example.com/a.mp3', position: 20 });
  await player.play();
  // The wish to play counts before the medium is there: the status already says playing, buffering
  // and 20 seconds.
  expect(player.status()).toMatchObject({ playing: true, buffering: true, position: 20 });
  expect(video.play).not.toHaveBeenCalled();
  tell('sourceLoad');
  expect(video.currentTime).toBe(20);
  expect(video.play).toHaveBeenCalledTimes(1);
});

test('a live stream begins where it is by now', async () => {
  const { video, tell } = system();
  const player = createPlayer();
  player.load({ uri: 'https://example.com/live.m3u8' });
  await player.play();
  // No position was asked for, so the time that the stream has reached must stay; setting it to 0
  // would throw the listener back by 300 seconds.
  video.currentTime = 300;
  tell('sourceLoad');
  expect(video.currentTime).toBe(300);
});

// An HLS type counts in capitals too. Another type, or none, leaves the choice to `auto`, and so
// does a stored file even when its type says HLS.
test.each([
  ['https://example.com/live', 'application/x-mpegURL', 'hls'],
  ['https://example.com/live', 'AUDIO/MPEGURL', 'hls'],
  ['https://example.com/live', 'audio/mpeg', 'auto'],
  ['https://example.com/live', undefined, 'auto'],
  ['file:///live.mp3', 'application/vnd.apple.mpegurl', 'auto'],
])('%s of the type %s is loaded as %s', (uri, mimeType, contentType) => {
  const { video } = system();
  createPlayer().load({ uri, mimeType });
  expect(video.replaceAsync).toHaveBeenCalledWith({ uri, contentType });
});

test('only a silent film lets the phone fall asleep', () => {
  const { video } = system();
  const player = createPlayer();
  player.load({ uri: 'https://example.com/a.mp4', isFilm: true });
  // The mock has no such property of its own, so its absence shows that the first load did not
  // touch it.
  expect(video).not.toHaveProperty('keepScreenOnWhilePlaying');
  player.load({ uri: 'https://example.com/a.mp4', muted: true });
  expect(video).toHaveProperty('keepScreenOnWhilePlaying', false);
});

test('waiting for data is still playing, a telephone call is not', async () => {
  const { tell } = system();
  const player = createPlayer();
  player.load({ uri: 'https://example.com/a.mp3' });
  tell('sourceLoad');
  await player.play();
  tell('statusChange', { status: 'loading' });
  // This stop comes while the status is `loading` and counts as buffering. The one at the end of
  // the test comes after `readyToPlay` and counts as a pause.
  tell('playingChange', { isPlaying: false });
  expect(player.status()).toMatchObject({ playing: true, buffering: true });
  tell('statusChange', { status: 'readyToPlay' });
  tell('playingChange', { isPlaying: true });
  expect(player.status()).toMatchObject({ playing: true, buffering: false });
  tell('playingChange', { isPlaying: false });
  // Gives the player time to believe the stop, which it need not do at once here.
  jest.advanceTimersByTime(1000);
  expect(player.status()).toMatchObject({ playing: false, buffering: false });
});

test('an iPhone that reckons after a seek whether there is enough to go on has not paused', async () => {
  const { tell } = system();
  const player = createPlayer();
  player.load({ uri: 'https://example.com/a.mp3' });
  tell('sourceLoad');
  await player.play();
  // Collects what is told on the way, because a short `playing: false` would no longer show in the
  // final status.
  const states: boolean[] = [];
  player.on('status', ({ playing }) => states.push(playing));
  tell('playingChange', { isPlaying: false });
  tell('playingChange', { isPlaying: true });
  jest.advanceTimersByTime(1000);
  // The set hides how often the status was told, but an empty one would fail as well: at least one
  // status must have come.
  expect(new Set(states)).toEqual(new Set([true]));
});

describe('on Android, whose timers stand still behind the application,', () => {
  beforeEach(() => jest.replaceProperty(Platform, 'OS', 'android'));

  test('a telephone call is told at once, and the player tells the time', async () => {
    const { tell } = system();
    const player = createPlayer();
    player.load({ uri: 'https://example.com/a.mp3' });
    tell('sourceLoad');
    await player.play();
    tell('playingChange', { isPlaying: true });
    tell('playingChange', { isPlaying: false });
    // No timer has been moved since the event, so the stop must have been noted within the event
    // itself.
    expect(player.status().playing).toBe(false);

    const onEnd = jest.fn();
    startSteadyTimer(onEnd, 1000);
    // Removed at once, yet it shares the mock with the first timer: if it still rang, the count
    // would be 2.
    startSteadyTimer(onEnd, 1000).remove();
    // Setting the clock runs no timers, so only `timeUpdate` can bring the end. After 500 ms it is
    // too early, after 1000 ms it is due, and at 1500 ms it must not ring again.
    for (const passed of [500, 500, 500]) {
      jest.setSystemTime(Date.now() + passed);
      tell('timeUpdate', { currentTime: 1 });
    }
    expect(onEnd).toHaveBeenCalledTimes(1);
    // Now the ordinary timers run too, and an end that was already told must not be told by them
    // once more.
    jest.advanceTimersByTime(2000);
    expect(onEnd).toHaveBeenCalledTimes(1);
  });

  test('the phone stays awake for a recording that loads, which begins at the wanted position', async () => {
    const { video, tell } = system();
    const player = createPlayer();
    player.load({ uri: 'https://example.com/a.mp3', position: 20 });
    await player.play();
    await jest.advanceTimersByTimeAsync(0);
    // `sourceLoad` has not been told yet, and still the video stands at 20 and was started once.
    // This differs from the first test, where the start waits for that event.
    expect([video.currentTime, video.play.mock.calls.length]).toEqual([20, 1]);
    // The recording has moved on a little by the time `sourceLoad` arrives; going to 20 a second
    // time would set it back.
    video.currentTime = 20.1;
    tell('sourceLoad');
    expect(video.currentTime).toBe(20.1);
  });

  test('a telephone call that comes while the player waits for data is noticed, a press just before is none', async () => {
    const { video, tell } = system();
    const player = createPlayer();
    player.load({ uri: 'https://example.com/a.mp3' });
    tell('sourceLoad');
    tell('statusChange', { status: 'readyToPlay' });
    await player.play();
    // Each step changes what the video says of itself and sends only a `timeUpdate`, no
    // `playingChange`. A single false leaves the player playing, both before the first true and
    // after it; the second false in a row makes it paused.
    const plays = [false, true, false, false].map((playing) => {
      Object.assign(video, { playing });
      tell('timeUpdate', { currentTime: 1 });
      return player.status().playing;
    });
    expect(plays).toEqual([true, true, true, false]);
  });

  test('a medium without a known length has none, and sounds need no service of the library', () => {
    const { video, tell } = system();
    const player = createPlayer();
    player.load({ uri: 'https://example.com/a.mp3' });
    tell('sourceLoad');
    // A length below zero is reported as 0, like one that is not known.
    video.duration = -9223372036854776;
    expect(player.status().duration).toBe(0);
    expect(video).toMatchObject({ staysActiveInBackground: false });
    // The same player is loaded again, so the setting has to follow each medium: off for the
    // sound, on for the film.
    player.load({ uri: 'https://example.com/a.mp4', isFilm: true });
    expect(video).toMatchObject({ staysActiveInBackground: true });
  });
});

test('a change to another address while it plays goes on playing', async () => {
  const { video, tell } = system();
  const player = createPlayer();
  player.load({ uri: 'https://example.com/a.mp3' });
  tell('sourceLoad');
  await player.play();
  tell('playingChange', { isPlaying: true });
  player.load({ uri: 'file:///a.mp3', position: 20 });
  await player.play();
  // Forgets the start of the first address, so the single call expected below can only belong to
  // the second.
  video.play.mockClear();
  // The old medium stops because of the change. If this counted as a pause, the new one would stay
  // silent after its `sourceLoad`.
  tell('playingChange', { isPlaying: false });
  tell('sourceLoad');
  expect(video.play).toHaveBeenCalledTimes(1);
  expect(player.status()).toMatchObject({ playing: true, position: 20 });
});

test('begins anew after the end, which a loop never reaches', async () => {
  const { video, tell } = system();
  const player = createPlayer();
  player.load({ uri: 'https://example.com/a.mp3' });
  tell('sourceLoad');
  video.currentTime = 60;
  // Forgets earlier pauses, so the one expected below must come from the end itself.
  video.pause.mockClear();
  tell('playToEnd');
  // Android would play on when the user drags back.
  expect(video.pause).toHaveBeenCalled();
  expect(player.status()).toMatchObject({ finished: true, playing: false });
  await player.play();
  // The video stood at its full length of 60, so `play` has to go back to 0 before there is
  // anything to hear.
  expect(video.currentTime).toBe(0);
  expect(player.status()).toMatchObject({ finished: false, playing: true });

  // With `loop` the same event is not an end, so `finished` stays false although `playToEnd` was
  // told.
  player.load({ uri: 'https://example.com/a.mp4', loop: true });
  tell('sourceLoad');
  tell('playToEnd');
  expect(player.status().finished).toBe(false);
});

// Both messages begin alike, so the code has to come from the rest of the text.
test.each([
  ['A playback exception has occurred: Source error Unable to connect', 'E_LOAD_ERROR'],
  ['A playback exception has occurred: MediaCodecVideoRenderer error', 'E_VIDEO_TAGINCORRECT'],
])('tells a lost connection from a broken file: %s', (message, code) => {
  const { tell } = system();
  const player = createPlayer();
  const failures: string[] = [];
  player.on('error', (error) => failures.push(error.code));
  player.load({ uri: 'https://example.com/a.mp3' });
  tell('statusChange', { status: 'error', error: { message } });
  // Comparing the whole list also fails when the error is told twice.
  expect(failures).toEqual([code]);
});
