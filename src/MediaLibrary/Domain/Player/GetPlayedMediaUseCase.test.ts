/*
 * Checks what callers hear of the recording being played and which controls come with it. `setUp`
 * wires the use case to one `played` observable: tests change it as a player would and then look
 * at what `execute` passes on. `listen` collects what arrives after subscribing, which shows both
 * the filtering of changes and the place where a recording goes on. The later tests read the
 * controls as short texts, press the share button and open a recording whose pictures fail.
 */
import type { IDebugRepository } from '#/Core/Frame/Contracts/debug';
import type { IImagesRepository } from '#/Core/Frame/Contracts/images';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { liveCount } from '#/Core/Frame/Observables/ownership';
import { DownloadStates } from '#/MediaLibrary/Data/Downloads/types';
import type { IMediaRepository } from '#/MediaLibrary/Data/types';
import type { MediaCollection, MediaInteraction, PlayedMedia, PlayedMediaOptions } from '#/MediaLibrary/types';
import type { IMediaLibraryEventsService, IToggleFavouriteMediaUseCase } from '../types';
import { GetPlayedMediaUseCase } from './GetPlayedMediaUseCase';

const rain: PlayedMedia = {
  id: 1,
  title: 'Rain',
  author: 'Ann Lee',
  url: 'https://server/rain',
  mime_type: 'audio/mpeg',
  download_url: 'https://server/rain.mp3',
};

function setUp(downloadImages = async (): Promise<never[]> => []) {
  // The same observable is returned for each request, so a change made by a test reaches the use
  // case that already observes it.
  const played = new Observable<PlayedMedia | null>(rain);
  const repository = {
    getPlayedMedia: () => played,
    getMedia: async () => rain,
    getMediaAssets: () => [],
    // Kept small for the last test: with pictures that never come, only a time limit can end the
    // wait.
    getPreloadTimeout: () => 20,
  } as Partial<IMediaRepository> as IMediaRepository;
  const send = jest.fn();
  const createLink = jest.fn().mockResolvedValue({ shortLink: 'https://studio/s/1', previewLink: '' });
  const share = jest.fn().mockResolvedValue({});
  const sendShareMediaEvent = jest.fn().mockResolvedValue(undefined);
  // The toggle and the two services with a single method are bare objects, so a test that needs
  // more of them has to extend the fakes first.
  const useCase = new GetPlayedMediaUseCase(
    repository,
    { send } as IDebugRepository,
    { execute: createLink },
    { execute: share },
    {} as IToggleFavouriteMediaUseCase,
    { downloadImages } as unknown as IImagesRepository,
    { sendShareMediaEvent } as unknown as IMediaLibraryEventsService,
  );
  /** What a caller hears from now on. */
  const listen = async (options?: PlayedMediaOptions) => {
    const heard: Array<PlayedMedia | null> = [];
    const media = await useCase.execute(options);
    media.subscribe((value) => heard.push(value));
    // Drops whatever `subscribe` has delivered at once. The array is emptied in place because the
    // subscriber goes on pushing into this very one.
    heard.length = 0;
    return heard;
  };
  return { useCase, played, listen, send, createLink, share, sendShareMediaEvent };
}

const collection: MediaCollection = { id: 7, media: [] };

// Each option opens one kind of change and not the other: `updateOnProgress` lets a new `position`
// through but not `loading`, and `updateOnLoading` the reverse. The title row repeats the value
// `rain` already has, so nothing is heard.
test.each<[change: Partial<PlayedMedia>, options: PlayedMediaOptions | undefined, isHeard: boolean]>([
  [{ id: 2 }, undefined, true],
  [{ isExpanded: true }, undefined, true],
  [{ playback_progress: 5 }, undefined, true],
  [{ favourite: true }, undefined, true],
  [{ url: 'https://server/other' }, undefined, true],
  [{ downloadState: DownloadStates.pending }, undefined, true],
  [{ downloadedUrl: 'file:///1.mp3' }, undefined, true],
  [{ isPlaying: true }, undefined, true],
  [{ collection }, undefined, true],
  [{ progress: 3 }, undefined, true],
  [{ title: 'Rain' }, undefined, false],
  [{ loading: true }, undefined, false],
  [{ loading: true }, { updateOnProgress: true }, false],
  [{ loading: true }, { updateOnLoading: true }, true],
  [{ position: 8 }, undefined, false],
  [{ position: 8 }, { updateOnLoading: true }, false],
  [{ position: 8 }, { updateOnProgress: true }, true],
])('of a change to %j a caller with %j hears: %s', async (change, options, isHeard) => {
  const { played, listen } = setUp();
  const heard = await listen(options);
  played.update(change);
  expect(heard).toHaveLength(isHeard ? 1 : 0);
});

test('a caller who asks again hears each change once', async () => {
  const { useCase, played, listen } = setUp();
  await useCase.execute();
  // Counted after the first `execute`, so the second one may replace what it observes but must not
  // add to it.
  const before = liveCount();
  await useCase.execute();
  expect(liveCount()).toBe(before);
  const heard = await listen();
  played.update({ isPlaying: true });
  played.next(null);
  expect(heard).toEqual([expect.objectContaining({ isPlaying: true }), null]);
});

test('a recording goes on where it was when its download is finished, and when that is removed', async () => {
  const { played, listen } = setUp();
  const heard = await listen();
  const downloadedUrl = 'file:///1.mp3';
  // The address is already there, but the download has not finished, so this change is heard
  // without a place to go on from.
  played.update({ position: 40, downloadState: DownloadStates.downloading, downloadedUrl });
  played.update({ position: 60, downloadState: DownloadStates.downloaded });
  // The player reports its position all the time.
  played.update({ position: 61 });
  // Heard with 60, not 61: the place is taken when the download finishes and does not move with
  // the player afterwards. The update to 61 itself is not heard, which is why five values come
  // from six changes.
  played.update({ isPlaying: true });
  // Removing the download takes the place anew, now 90.
  played.update({ position: 90, downloadState: undefined, downloadedUrl: undefined });
  // Another recording keeps its own `playback_progress` of 5; the 90 of the former one must not
  // carry over.
  played.next({ ...rain, id: 2, position: undefined, playback_progress: 5 });
  expect(heard.map((media) => media?.playback_progress)).toEqual([undefined, 60, 60, 90, 5]);
});

/**
 * Turns each control into its action followed by the flags that are set, such as 'prev disabled
 * invisible'. Flags that are false or absent leave no trace, and a missing list reads as an empty
 * one.
 */
const looks = (interactions: MediaInteraction[] = []): string[] =>
  interactions.map(({ action, disabled, invisible }) =>
    [action, disabled && 'disabled', invisible && 'invisible'].filter(Boolean).join(' '),
  );
const seek = ['backward', 'play', 'forward', 'changePlaybackPosition'];
/**
 * Only the ids matter here: `rain` has id 1, so its place among the ids decides which neighbours
 * exist. In 0, 1, 2 it has both, in 1, 2 there is none before it.
 */
const list = (...ids: number[]): MediaCollection => ({ id: 7, media: ids.map((id) => ({ id })) });

test.each<[name: string, media: PlayedMedia, controls: string[], actions: string[]]>([
  ['alone', rain, seek, ['share', 'download', 'favourite']],
  ['live', { ...rain, live_playback: true }, ['backward disabled', 'play', 'forward disabled'], ['share', 'favourite']],
  ['without a file to keep', { ...rain, download_url: '' }, seek, ['share', 'favourite']],
  ['in a collection of one', { ...rain, collection: list(1) }, seek, ['share', 'download', 'favourite']],
  [
    'the first of two',
    { ...rain, collection: list(1, 2) },
    ['prev disabled invisible', ...seek, 'next'],
    ['share', 'download', 'favourite'],
  ],
  [
    'in the middle',
    { ...rain, collection: list(0, 1, 2) },
    ['prev', ...seek, 'next'],
    ['share', 'download', 'favourite'],
  ],
  [
    'the last',
    { ...rain, collection: list(0, 1) },
    ['prev', ...seek, 'next disabled invisible'],
    ['share', 'download', 'favourite'],
  ],
])('the controls of a recording: %s', async (_, media, controls, actions) => {
  const { useCase, played } = setUp();
  // Set before `execute`, so the value read below already belongs to this recording.
  played.next(media);
  const { value } = await useCase.execute();
  expect(looks(value?.interactions)).toEqual(controls);
  expect(looks(value?.secondaryInteractions)).toEqual(actions);
});

test('without a content type no download is offered, and the host is told', () => {
  const { useCase, send } = setUp();
  const { secondaryInteractions } = useCase.getInteractions({ ...rain, mime_type: undefined }, null, false);
  expect(looks(secondaryInteractions)).toEqual(['share']);
  expect(send).toHaveBeenCalledWith({ type: 'media_error', data: { message: 'Missing mime type in media 1!' } });
});

test('customers share a link to the recording', async () => {
  const { useCase, createLink, share, sendShareMediaEvent } = setUp();
  // Takes the first secondary control, which is 'share' in each row of the table above. A new
  // order there would make this press something else.
  const press = (media: PlayedMedia) =>
    useCase.getInteractions(media, null, false).secondaryInteractions![0]!.onPress!();
  await press(rain);
  expect(createLink).toHaveBeenCalledWith(expect.objectContaining({ screen: 'media', query: { id: 1 } }));
  const name = 'Rain - Ann Lee';
  expect(share).toHaveBeenCalledWith({ text: 'https://studio/s/1', title: name, subject: name });
  expect(sendShareMediaEvent).toHaveBeenCalledWith(rain);

  // From here on sharing fails. The failure reaches whoever pressed, and the count of 1 below is
  // still the event of the first press, so nothing is reported for a share that did not happen.
  share.mockRejectedValue(new Error('Not shared'));
  await expect(press({ ...rain, author: undefined })).rejects.toThrow('Not shared');
  // Without an author the name is the title alone, with no separator left over.
  expect(share).toHaveBeenLastCalledWith(expect.objectContaining({ title: 'Rain' }));
  expect(sendShareMediaEvent).toHaveBeenCalledTimes(1);
});

// The rows hold functions, not promises, so the rejection arises only when the use case asks for
// the pictures and not while the table is being built.
test.each([
  ['never come', () => new Promise<never>(() => {})],
  ['are missing', () => Promise.reject(new Error('404'))],
])('a recording opens although its pictures %s', async (_, download) => {
  // The very object from `getMedia` has to come back, whether the pictures fail at once or stay
  // pending.
  await expect(setUp(download).useCase.prepare(1)).resolves.toBe(rain);
});
