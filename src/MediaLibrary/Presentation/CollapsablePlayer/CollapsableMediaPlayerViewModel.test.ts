import { Observable } from '#/Core/Frame/Observables/Observable';
import type { IMediaRepository } from '#/MediaLibrary/Data/types';
import { RenewPlayedMediaUseCase } from '#/MediaLibrary/Domain/Player/RenewPlayedMediaUseCase';
import type {
  ICoordinatorService,
  IDownloadPlayedMediaUseCase,
  IMediaLibraryEventsService,
} from '#/MediaLibrary/Domain/types';
import type { MediaItem, PlayedMedia } from '#/MediaLibrary/types';
import { createPlayer, type FakePlayer, players } from '#/Platform/Playback/fakes/player';
import { AwaitedPlayback } from '../Player/Playback/AwaitedPlayback';
import { VideoPlayback } from '../Player/Playback/VideoPlayback';
import type { MediaPlayback, PlaybackSource } from '../Player/types';
import { CollapsableMediaPlayerViewModel } from './CollapsableMediaPlayerViewModel';

const controls: PlayedMedia = {
  id: 1,
  interactions: [
    { type: 'secondary', action: 'backward', options: { interval: 15 } },
    { type: 'primary', action: 'play' },
    { type: 'tertiary', action: 'next' },
  ],
};
const sleep: PlayedMedia = { ...controls, title: 'Sleep', url: 'https://lumet.test/sleep.mp3', duration: 90 };
const rain: PlayedMedia = { ...controls, id: 2, title: 'Rain', url: 'https://lumet.test/rain.mp3', duration: 60 };

/** The record as the repository holds it: each write is told, the position's as well. */
let played: Observable<PlayedMedia | null>;
let isExpanded: Observable<boolean>;
let events: string[];
let download: jest.Mock;
let exceptions: jest.Mock;
/** Answers with the address that the studio has for the recording now. */
let loadAddress: jest.Mock<Promise<string>, []>;
let coordinatorService: { [Name in keyof ICoordinatorService]?: jest.Mock };

function mount(): CollapsableMediaPlayerViewModel {
  const service = new Proxy({} as IMediaLibraryEventsService, {
    get: (_, name: string) =>
      name === 'sendMediaException'
        ? exceptions
        : async ({ id, playback_progress: at }: MediaItem) =>
            name === 'sendProgressEvent' || events.push([name, id, at].filter((part) => part !== undefined).join(' ')),
  });
  return new CollapsableMediaPlayerViewModel(
    coordinatorService as unknown as ICoordinatorService,
    { execute: async () => played, prepare: () => Promise.reject(new Error()) },
    { execute: (change) => (played.value ? played.update(change) : played) },
    { execute: download } as IDownloadPlayedMediaUseCase,
    service,
    new RenewPlayedMediaUseCase({
      getPlayedMedia: () => played,
      getMedia: async () => ({ id: 1, url: await loadAddress() }),
      updateMedia: (_: unknown, change: Partial<PlayedMedia>) => void played.update(change),
    } as unknown as IMediaRepository),
  );
}

type EngineType = new (...params: ConstructorParameters<typeof VideoPlayback>) => MediaPlayback;

/** The engine as the player mounts it for the recording that is held. */
async function startEngine(viewModel: CollapsableMediaPlayerViewModel, Engine = VideoPlayback as EngineType) {
  const engine = new Engine({ getImageFile: () => undefined }, (error) => viewModel.onError(error));
  await engine.setPlayback(createPlayer());
  // One of the engines waits until the recording is there.
  engine.load(played.value as PlaybackSource).catch(() => undefined);
  const calls = { play: jest.spyOn(engine, 'play'), pause: jest.spyOn(engine, 'pause') };
  viewModel.setRef(engine);
  return { engine, player: players.at(-1)!, ...calls };
}

const settle = () => jest.advanceTimersByTimeAsync(1000);
const press = (viewModel: CollapsableMediaPlayerViewModel, action: string) => {
  const { interactions, secondaryInteractions } = viewModel.viewData;
  return [...interactions, ...secondaryInteractions].find((one) => one.action === action)!.onPress!();
};

beforeEach(() => {
  jest.useFakeTimers();
  players.length = 0;
  events = [];
  played = new Observable<PlayedMedia | null>({ ...sleep, loading: true });
  isExpanded = new Observable<boolean>(true);
  download = jest.fn(async () => played);
  exceptions = jest.fn();
  loadAddress = jest.fn().mockRejectedValue(new Error('No answer'));
  coordinatorService = {
    setResetMedia: jest.fn(),
    getIsExpandedPlayer: jest.fn(() => isExpanded),
    togglePlayer: jest.fn(() => {
      played.update({ isExpanded: !isExpanded.value });
      return isExpanded.next(!isExpanded.value);
    }),
    navigateToNextMedia: jest.fn(async () => void played.next({ ...rain, loading: true })),
  };
});

afterEach(() => jest.useRealTimers());

test('what a recording shows while it loads, plays and is paused', async () => {
  const viewModel = mount();
  await viewModel.init('1');
  const getLook = () => {
    const { isPlayed, playbackLoading } = viewModel.viewData;
    return playbackLoading ? 'loads' : isPlayed ? 'plays' : 'paused';
  };
  expect([viewModel.viewData.media?.title, getLook()]).toEqual(['Sleep', 'loads']);
  const { player } = await startEngine(viewModel);
  player.set({ loaded: true });
  await settle();
  expect([getLook(), played.value]).toEqual(['plays', expect.objectContaining({ isPlaying: true, loading: false })]);
  player.set({ position: 20 });
  await viewModel.onPlayPause();
  expect([getLook(), played.value]).toEqual(['paused', expect.objectContaining({ isPlaying: false, position: 20 })]);
  played.next(null);
  expect(viewModel.viewData).toMatchObject({ media: undefined, isPlayed: false });
});

test('neither the switch to the bar nor a heart pauses what still loads; a screen does, whenever it wants', async () => {
  const viewModel = mount();
  await viewModel.init(1);
  const { player, play, pause } = await startEngine(viewModel);
  viewModel.onToggle();
  played.update({ favourite: true });
  expect(viewModel.viewData.isOpen).toBe(false);
  expect(pause).not.toHaveBeenCalled();

  player.set({ loaded: true });
  await settle();
  played.update({ isPlaying: false });
  expect(player.status().playing).toBe(false);
  await settle();
  // Quicker than the engine answers.
  played.update({ isPlaying: true });
  played.update({ isPlaying: false });
  await settle();
  expect([player.status().playing, viewModel.viewData.isPlayed]).toEqual([false, false]);
  expect([play.mock.calls.length, pause.mock.calls.length]).toEqual([1, 2]);
});

test('a pause that a screen asks for before there is an engine counts', async () => {
  const viewModel = mount();
  await viewModel.init(1);
  played.update({ isPlaying: false });
  const { player } = await startEngine(viewModel);
  player.set({ loaded: true });
  await settle();
  expect([player.status().playing, viewModel.viewData.isPlayed]).toEqual([false, false]);
});

test('a player that is built anew goes on where the last one was, on pause', async () => {
  const first = mount();
  await first.init(1);
  const { engine, player } = await startEngine(first);
  player.set({ loaded: true, position: 20 });
  await settle();
  await first.onPlayPause();
  first.onDestroy();
  await engine.destroy();

  const second = mount();
  await second.init(1);
  expect(second.viewData).toMatchObject({ isPlayed: false, media: { position: 20 } });
  const next = await startEngine(second);
  next.player.set({ loaded: true });
  await settle();
  expect([next.player.source?.position, next.player.status().playing]).toEqual([20, false]);
  expect(played.value).toMatchObject({ position: 20, isPlaying: false });
});

test('at its end a recording gives way to the next, into whose record the old engine writes nothing', async () => {
  const viewModel = mount();
  await viewModel.init(1);
  const { player } = await startEngine(viewModel);
  player.set({ loaded: true, position: 89 });
  player.set({ position: 90, finished: true, playing: false });
  await settle();
  expect(events).toEqual(['sendCompletedEvent 1', 'sendStopEvent 1']);
  player.set({ position: 50, finished: false, playing: true });
  await settle();
  expect(played.value).toEqual({ ...rain, loading: true });
  expect(viewModel.viewData).toMatchObject({ media: { title: 'Rain' }, isPlayed: true, loading: false });
});

test.each([
  ['is the last', { ...controls.interactions![2], disabled: true, invisible: true }],
  ['stands alone', { action: 'share' }],
])('a recording that %s stops at its end', async (_, last) => {
  played.update({ interactions: [last] });
  const viewModel = mount();
  await viewModel.init(1);
  const { player } = await startEngine(viewModel);
  player.set({ loaded: true, position: 90, finished: true, playing: false });
  await settle();
  expect(coordinatorService.navigateToNextMedia).not.toHaveBeenCalled();
  expect(viewModel.viewData).toMatchObject({ media: { title: 'Sleep' }, isPlayed: false, playbackLoading: false });
});

test('a recording that cannot be played is told once, to the server as well, and can be tried again', async () => {
  const viewModel = mount();
  await viewModel.init(1);
  const { player } = await startEngine(viewModel);
  const fail = () => player.fail({ code: 'E_VIDEO_TAGINCORRECT', message: 'moov atom not found' });
  fail();
  fail();
  const shown = { playbackLoading: false, isPlayed: false, error: expect.stringContaining('reopen the media') };
  expect(viewModel.viewData).toMatchObject(shown);
  expect(played.value).toMatchObject({ loading: false, isPlaying: false });
  expect(exceptions.mock.calls).toEqual([
    [
      expect.objectContaining({ message: expect.stringContaining('playing this media'), code: 'E_VIDEO_TAGINCORRECT' }),
      1,
    ],
  ]);

  viewModel.closeErrorPopUp();
  await viewModel.onPlayPause();
  fail();
  expect(viewModel.viewData).toMatchObject(shown);
  played.next({ ...rain, loading: true });
  expect((await startEngine(viewModel)).player.source?.uri).toBe(rain.url);
  expect(viewModel.viewData).toMatchObject({ isPlayed: true, playbackLoading: true });
});

/** The server refuses what the player asks for, until the engine gives up. */
async function refuse(player: FakePlayer): Promise<void> {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(null, { status: 403 }));
  for (let tries = 0; tries < 2; tries++) {
    player.fail({ code: 'E_LOAD_ERROR', message: '403' });
    await settle();
  }
}

test.each<[string, EngineType, boolean]>([
  ['the engine', VideoPlayback, true],
  ['the engine, on pause', VideoPlayback, false],
  ['the second engine', AwaitedPlayback, true],
])('a recording whose address has run out goes on as it was from its new one: %s', async (_, Engine, isPlaying) => {
  let signature = 0;
  loadAddress.mockImplementation(async () => `https://lumet.test/sleep.mp3?signature=${++signature}`);
  const viewModel = mount();
  await viewModel.init(1);
  const { engine, player } = await startEngine(viewModel, Engine);
  player.set({ loaded: true, position: 40 });
  await settle();
  if (!isPlaying) await viewModel.onPlayPause();
  await refuse(player);
  if (Engine === AwaitedPlayback) await settle();
  expect(viewModel.viewData).toMatchObject({ error: '', loading: false, media: { position: 40, isPlaying } });
  await engine.destroy();

  const next = await startEngine(viewModel, Engine);
  expect(next.player.source).toMatchObject({ uri: expect.stringContaining('signature=1'), position: 40 });
  // The new one fails as well: it was not the address.
  await refuse(next.player);
  expect(viewModel.viewData.error).not.toBe('');
  expect(loadAddress).toHaveBeenCalledTimes(1);
});

test('who presses "Play" once more hears the recording, however late its new address comes', async () => {
  const viewModel = mount();
  await viewModel.init(1);
  const { player } = await startEngine(viewModel);
  await refuse(player);
  expect(viewModel.viewData.error).not.toBe('');

  // Each press has the address asked for. The first answer counts: the other one would end a pause.
  const answers: Array<(url: string) => void> = [];
  loadAddress.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  while (answers.length < 2) {
    await viewModel.onPlayPause();
    await refuse(player);
  }
  answers[0]!('https://lumet.test/new.mp3');
  await settle();
  expect(played.value).toMatchObject({ url: 'https://lumet.test/new.mp3', isPlaying: true });
  played.update({ isPlaying: false });
  answers[1]!('https://lumet.test/newer.mp3');
  await settle();
  expect(played.value).toMatchObject({ url: 'https://lumet.test/new.mp3', isPlaying: false });
});

test('presses are told to the server and do what they say', async () => {
  const viewModel = mount();
  await viewModel.init(1);
  const { player } = await startEngine(viewModel);
  player.set({ loaded: true, position: 40 });
  await settle();
  await press(viewModel, 'play');
  await press(viewModel, 'backward');
  expect(player.status().position).toBe(25);
  await press(viewModel, 'backward');
  await press(viewModel, 'backward');
  await press(viewModel, 'next');
  expect(events).toEqual([
    'sendPauseEvent 1',
    'sendSeekEvent 1 25',
    'sendSeekEvent 1 10',
    'sendSeekEvent 1 0',
    'sendSkippedEvent 1',
  ]);
});

test.each(['share', 'favourite', 'download', 'next'])('a failed press on "%s" is told', async (action) => {
  const fail = () => Promise.reject(new Error('No media type!'));
  download.mockImplementation(fail);
  coordinatorService.navigateToNextMedia!.mockImplementation(fail);
  const isOwn = action === 'share' || action === 'favourite';
  played.update({ secondaryInteractions: [{ action, ...(isOwn && { onPress: fail }) }], interactions: [] });
  const viewModel = mount();
  await viewModel.init(1);
  await press(viewModel, action);
  expect(viewModel.viewData).toMatchObject({ error: 'No media type!', loading: false });
});

test('the recording that plays begins anew when it is opened once more', async () => {
  const viewModel = mount();
  const [[reset]] = coordinatorService.setResetMedia!.mock.calls as [[() => Promise<void>]];
  await reset();
  await viewModel.init(1);
  const { player } = await startEngine(viewModel);
  player.set({ loaded: true, position: 40 });
  await viewModel.onPlayPause();
  await reset();
  await settle();
  expect(player.status()).toMatchObject({ position: 0, playing: true });
});

test('the expanded player shows its controls', async () => {
  isExpanded.next(false);
  const viewModel = mount();
  const focus = jest.fn();
  viewModel.setComponentRef({ focus, blur: jest.fn() });
  isExpanded.next(true);
  isExpanded.next(true);
  expect(focus).toHaveBeenCalledTimes(1);
});
