import { createTestSession } from '#/Core/Data/Session/testSession';
import { CacheDataSource } from '#/Core/Data/Storage/CacheDataSource';
import { StorageDataSource } from '#/Core/Data/Storage/StorageDataSource';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { IDebugRepository } from '#/Core/Frame/Contracts/debug';
import type { ICoordinatorService as ICoreCoordinatorService, PopUpParams } from '#/Core/Frame/Contracts/navigation';
import type { APIRequest, IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { liveCount } from '#/Core/Frame/Observables/ownership';
import { files } from '#/Platform/Files/fakes/files';
import { keyValueStorage } from '#/Platform/Storage/fakes/keyValueStorage';
import { DownloadRepository } from '../Data/Downloads/DownloadRepository';
import { DownloadStates } from '../Data/Downloads/types';
import { MediaRepository } from '../Data/MediaRepository';
import type { MediaId, MediaItem, PlayedMedia } from '../types';
import { CoordinatorService } from './CoordinatorService';
import { DownloadService } from './Downloads/DownloadService';
import { GetDownloadsUseCase } from './Downloads/GetDownloadsUseCase';
import type {
  ICoordinator,
  IGetCollectionUseCase,
  IGetPlayedMediaUseCase,
  IMediaLibraryEventsService,
  LoadState,
} from './types';

const recording = (id: number, more?: Partial<MediaItem>): MediaItem => ({
  id,
  title: `Recording ${id}`,
  url: `https://server/${id}`,
  mime_type: 'audio/mpeg',
  ...more,
});
const recordings = [
  recording(1),
  recording(2),
  recording(3, { start_minimized: true }),
  recording(4, { show_details: true }),
  recording(5, { url: undefined }),
];

/** The application after a start. The server knows the recordings, and has 1 to 3 in a collection. */
function start(cache = new CacheDataSource()) {
  const requests: string[] = [];
  const api = {
    get: async ({ path }: APIRequest) => {
      requests.push(path);
      const [kind, id] = path.split('/');
      const data = kind === 'media' ? recordings.find((one) => isSameId(one.id, id)) : { id: 7 };
      const media = kind === 'collections' && { media: recordings.slice(0, 3).map((one) => ({ ...one })) };
      return { data: data && { ...data, ...media } };
    },
  } as unknown as IAPIHTTPDataSource;
  const configuration = { configuration: new Observable({}) } as unknown as IConfigurationRepository;
  const repository = new MediaRepository(api, cache, configuration, createTestSession('anna', cache));
  const debug = { send: (record) => record } as IDebugRepository;
  const downloadRepository = new DownloadRepository(new StorageDataSource(), repository);
  const downloads = new DownloadService(downloadRepository, debug);

  /** What the customer saw, and what was reported. */
  const steps: string[] = [];
  const step = (name: string) => async (media?: MediaItem | MediaId) => {
    steps.push([name, typeof media === 'object' ? media.id : media].filter((part) => part !== undefined).join(' '));
    return name;
  };
  const coordinator = {
    onLeave: jest.fn((_leave: () => void) => () => {}),
    getCurrentRoute: () => 'menu',
    canGoBack: jest.fn(() => true),
    dismiss: () => `${steps.push('back')}`,
    loadScreens: async () => {},
    loadMediaPlayer: jest.fn(async () => {}),
    navigateToMediaPlayer: step('player'),
    navigateToMediaDetails: step('details'),
    navigateToDownloads: step('downloads'),
    dismissMediaPlayer: step('hide'),
  };
  const popUps: PopUpParams[] = [];
  const show = async (popUp: PopUpParams) => (popUps.push(popUp), '');
  const core = { showPopUp: show, showError: show, hidePopUp: () => '', hideError: () => '' };
  const events = {
    sendMediaScreenEvent: step('seen'),
    sendDismissEvent: step('dismissed'),
    sendMaximizedEvent: step('maximized'),
    sendMinimizedEvent: step('minimized'),
    sendMediaException: (error: Error, id: MediaId) => steps.push(`${error.message} ${id}`),
  };
  const prepare = jest.fn((id: MediaId) => repository.getMedia(id));
  const details = new Observable<LoadState<MediaItem>>({ loading: false });
  const service = new CoordinatorService(
    core as Partial<ICoreCoordinatorService> as ICoreCoordinatorService,
    coordinator as Partial<ICoordinator> as ICoordinator,
    new GetDownloadsUseCase(repository, downloadRepository),
    repository,
    downloads,
    events as Partial<IMediaLibraryEventsService> as IMediaLibraryEventsService,
    { prepare } as Partial<IGetPlayedMediaUseCase> as IGetPlayedMediaUseCase,
    {} as IGetCollectionUseCase,
    { execute: () => details, state: details },
    { execute: (module) => steps.push(`${module} has gone`) },
  );
  const played = (): PlayedMedia | null => repository.getPlayedMedia().value;
  const state = () => [played()?.id, service.getIsOpenPlayer().value, service.getIsExpandedPlayer().value];
  return { service, repository, requests, downloads, cache, coordinator, prepare, steps, popUps, played, state };
}

type Application = ReturnType<typeof start>;

const download = async ({ downloads }: Application, id: number) => {
  const item = await downloads.download({ id, url: `/${id}`, type: 'audio/mpeg' });
  const entry = await downloads.getDownloadedItem(id);
  await entry.when((value) => value?.status === DownloadStates.downloaded);
  return item;
};

beforeEach(() => {
  files.reset();
  keyValueStorage.reset();
  files.downloader = () => 'sound';
});

test('"Back" is one step, and for the host where the library stands alone', () => {
  const { service, coordinator, steps } = start();
  service.dismiss();
  coordinator.canGoBack.mockReturnValue(false);
  service.dismiss();
  expect(steps).toEqual(['back', 'media_library has gone']);
});

test('a recording opens as it wishes or as it is told, and closes', async () => {
  const { service, steps, state } = start();
  await service.navigateToMediaPlayer(1);
  expect([state(), steps]).toEqual([
    [1, true, true],
    ['seen 1', 'player 1'],
  ]);
  await service.navigateToMediaPlayer(3);
  expect(state()).toEqual([3, true, false]);
  await service.navigateToMediaPlayer(2, { isExpanded: false });
  expect(state()).toEqual([2, true, false]);
  service.togglePlayer();
  expect([steps.at(-1), state()]).toEqual(['maximized 2', [2, true, true]]);
  await service.dismissMediaPlayer();
  await service.dismissMediaPlayer();
  expect([state(), steps.slice(-3)]).toEqual([
    [undefined, false, false],
    ['dismissed 2', 'hide', 'hide'],
  ]);
});

test("what plays goes on when a link opens it, and by the record's own id it begins anew", async () => {
  const { service, repository, played, steps, state } = start();
  const reset = jest.fn();
  service.setResetMedia(reset);
  await service.navigateToMediaPlayer('1');
  expect(played()).toMatchObject({ id: 1, loading: true });
  repository.updatePlayedMedia({ loading: false, isPlaying: true, position: 30 });
  service.collapsePlayer();

  await service.navigateToMediaPlayer('1');
  expect(played()).toMatchObject({ loading: false, isPlaying: true, position: 30 });
  expect([state(), reset.mock.calls]).toEqual([[1, true, true], []]);

  steps.length = 0;
  await service.navigateToMediaPlayer(1);
  expect([reset.mock.calls, steps]).toEqual([[[]], []]);
});

test('a download plays without the server, also by an id out of a link, until the system has cleared its file', async () => {
  const first = start();
  const { uri } = await download(first, 2);
  await first.service.navigateToMediaPlayer('2', { position: 12 });
  expect(first.played()).toMatchObject({
    downloadedUrl: uri,
    downloadState: DownloadStates.downloaded,
    playback_progress: 12,
  });
  first.repository.updatePlayedMedia({ isPlaying: false, position: 40 });
  first.repository.updateMedia(2, { favourite: true, isPlaying: false, position: 40 });

  // What the copy on the device remembers of the player is over.
  const second = start(first.cache);
  await second.service.navigateToMediaPlayer('2');
  expect(second.played()).toMatchObject({ downloadedUrl: uri, loading: true });
  expect([second.played()?.position, second.played()?.isPlaying]).toEqual([undefined, undefined]);

  files.contents.delete(uri!);
  const third = start(first.cache);
  await third.service.navigateToMediaPlayer('2');
  const { url, downloadedUrl, downloadState } = third.played()!;
  expect([url, downloadedUrl, downloadState]).toEqual(['https://server/2', undefined, undefined]);
  expect((await third.downloads.init()).value).toEqual([]);
});

test('however often the player has opened, a change of a download is written as often', async () => {
  const count = async (openings: number) => {
    const application = start();
    const { service, cache } = application;
    for (let i = 0; i < openings; i++) await service.navigateToMediaPlayer(String((i % 2) + 1));
    await service.navigateToMediaPlayer(3);
    const before = liveCount();
    const write = jest.spyOn(cache, 'updateCache');
    await download(application, 3);
    return [write.mock.calls.length, liveCount() - before];
  };
  const once = await count(0);
  files.reset();
  keyValueStorage.reset();
  files.downloader = () => 'sound';
  expect(await count(10)).toEqual(once);
});

test('a recording that cannot be played, or a player that cannot be loaded, changes nothing', async () => {
  const { service, coordinator, state, steps } = start();
  await expect(service.navigateToMediaPlayer(5)).rejects.toThrow('Media url is missing!');
  expect(state()).toEqual([undefined, false, false]);

  coordinator.loadMediaPlayer.mockRejectedValue(new Error('No player'));
  steps.length = 0;
  await expect(service.navigateToMediaPlayer(1)).rejects.toThrow('No player');
  expect([state(), steps]).toEqual([[undefined, false, false], []]);
  // The recording's page needs no player.
  await service.navigateToMediaPlayer(4);
  expect(steps).toEqual(['details 4']);
});

test('a recording opens its page first where it wishes that, and the player from there', async () => {
  const { service, repository, requests, steps, state } = start();
  await service.navigateToMediaPlayerViaCollection(4);
  expect([steps, state()]).toEqual([['details 4'], [undefined, false, false]]);
  await repository.getMediaDetails(4);
  expect(requests).toEqual(['media/4']);
  await service.navigateToMediaPlayerViaDetails(4);
  expect(steps.at(-1)).toBe('player 4');
});

test('the recording that was pressed last plays, however long another one takes', async () => {
  const { service, repository, prepare, state } = start();
  let answer = () => {};
  prepare.mockImplementationOnce(async (id) => {
    await new Promise<void>((resolve) => (answer = resolve));
    return repository.getMedia(id);
  });
  const slow = service.navigateToMediaPlayer(1);
  await service.navigateToMediaPlayer(2);
  answer();
  await slow;
  expect(state()).toEqual([2, true, true]);
});

test('a recording that comes after the customer has turned to something else covers nothing', async () => {
  const { service, coordinator, steps, state } = start();
  for (const id of [4, 1]) {
    const opening = service.navigateToMediaPlayer(id);
    coordinator.onLeave.mock.lastCall![0]();
    await opening;
  }
  expect([steps, state()]).toEqual([
    ['seen 1', 'player 1'],
    [1, true, false],
  ]);
  service.expandPlayer();
  const next = service.navigateToMediaPlayer(2, { isExpanded: true });
  service.collapsePlayer();
  await next;
  expect(state()).toEqual([2, true, false]);
});

test.each<[from: MediaId | undefined, way: 'Next' | 'Prev', expected: MediaId | string]>([
  [1, 'Next', 2],
  [3, 'Next', 1],
  [2, 'Prev', 1],
  [1, 'Prev', 'No previous track!'],
  [4, 'Next', 'No loaded collection!'],
  [undefined, 'Prev', 'No loaded media!'],
])('from %s the way to "%s" leads to %s', async (from, way, expected) => {
  const { service, repository, state } = start();
  await repository.getCollection(7);
  if (from) await service.navigateToMediaPlayer(String(from), { isExpanded: false, ignore_show_details: true });
  const step = service[`navigateTo${way}Media`]().then(
    () => state(),
    (error: Error) => error.message,
  );
  expect(await step).toEqual(typeof expected === 'string' ? expected : [expected, true, false]);
});

const buttons = ({ interactions = [] }: PopUpParams = {}) => interactions.map(({ text }) => text);
const press = ({ interactions }: PopUpParams, text: string) =>
  interactions!.find((button) => button.text === text)!.onPress!();
const settle = () => new Promise((resolve) => setTimeout(resolve, 1));

test('customers are asked before a download begins or goes', async () => {
  const { service, popUps } = start();
  const answers = [
    service.requestToDownloadItem(),
    service.requestToRemoveDownloadedItem(),
    service.requestToCancelDownloadItem(),
  ];
  expect(popUps.map(({ title }) => title)).toEqual(['Listen offline?', 'Delete file', 'Cancel downloading']);
  expect(buttons(popUps[0])).toEqual(['Cancel', 'Ok']);
  press(popUps[0]!, 'Ok');
  press(popUps[1]!, 'Cancel');
  press(popUps[2]!, 'Ok');
  expect(await Promise.all(answers)).toEqual([true, false, true]);
});

test.each<[id: number, failure: string, report: string, description: string, pressed: string, answer: boolean | null]>([
  [
    1,
    'ENOSPC: full',
    'ERR_FILE_TOO_LARGE 1',
    'Please, clear some space from your phone so "Recording 1" could be saved for offline usage.',
    'Try again',
    true,
  ],
  [1, '', 'Unknown error! 1', 'Something went wrong. Unable to download media Recording 1!', 'Delete', false],
  [9, 'Gone', 'Gone 9', 'Something went wrong. Unable to download media with id 9!', 'Close', null],
])('of the failed download %s (%s) %s is reported, and the customer reads: %s', async (...row) => {
  const [id, failure, report, description, pressed, answer] = row;
  const { service, downloads, popUps, steps } = start();
  await downloads.init();
  files.downloader = () => Promise.reject(new Error(failure));
  await downloads.download({ id, url: '/1', type: 'audio/mpeg' });
  await settle();
  expect(steps).toEqual([report]);

  const answered = service.resumeDownloadItem(id);
  await settle();
  expect(popUps).toEqual([expect.objectContaining({ description })]);
  expect(buttons(popUps[0])).toEqual(['Close', 'Delete', 'Try again']);
  press(popUps[0]!, pressed);
  expect(await answered).toBe(answer);
});

test('the downloads open once they are loaded, unless the customer has turned to something else', async () => {
  const { service, coordinator, steps } = start();
  await service.navigateToDownloads(true);
  expect(steps).toEqual(['downloads true']);
  const opening = service.navigateToDownloads();
  coordinator.onLeave.mock.lastCall![0]();
  await opening;
  expect(steps).toHaveLength(1);
});
