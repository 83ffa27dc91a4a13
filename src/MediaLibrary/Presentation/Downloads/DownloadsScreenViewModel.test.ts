import { Observable } from '#/Core/Frame/Observables/Observable';
import type { IMediaRepository } from '#/MediaLibrary/Data/types';
import type { DownloadsSection, ICoordinatorService, IGetDownloadsUseCase } from '#/MediaLibrary/Domain/types';
import type { MediaItem, PlayedMedia } from '#/MediaLibrary/types';
import { DownloadsScreenViewModel } from './DownloadsScreenViewModel';

const rain: MediaItem = { id: 3, title: 'Rain' };
const sections: DownloadsSection[] = [{ id: 'Sleep', title: 'Sleep', items: [rain] }];
/**
 * `setImmediate` fires after the promise callbacks already queued, so what the constructor started
 * with resolved promises is done by then.
 */
const settle = () => new Promise(setImmediate);

/**
 * `press` serves both the navigation and the download, so one failing function covers either kind
 * of press. The player holds recording 3 throughout.
 */
function open(load: IGetDownloadsUseCase['execute'], press: () => Promise<any> = async () => rain) {
  return new DownloadsScreenViewModel(
    { navigateToMediaPlayer: press } as Partial<ICoordinatorService> as ICoordinatorService,
    { execute: load } as Partial<IGetDownloadsUseCase> as IGetDownloadsUseCase,
    { execute: press },
    { execute: async () => new Observable<PlayedMedia | null>({ id: 3 }), prepare: async () => rain },
    { getCollectionForDownloads: () => undefined } as Partial<IMediaRepository> as IMediaRepository,
  );
}

test('downloads that cannot be loaded are told and can be asked for again', async () => {
  const load = jest.fn<ReturnType<IGetDownloadsUseCase['execute']>, []>();
  // The constructor's own load takes the rejection, and the later call of `loadSections` gets the
  // sections.
  load.mockRejectedValueOnce(new Error('Connection error')).mockResolvedValue(new Observable(sections));
  const viewModel = open(load);
  expect(viewModel.viewData.loading).toBe(true);
  await settle();
  // The player's recording is there although the downloads failed: the two are fetched
  // independently.
  expect(viewModel.viewData).toEqual({ loading: false, error: 'Connection error', sections: [], media: { id: 3 } });
  await viewModel.loadSections();
  expect(viewModel.viewData).toMatchObject({ loading: false, error: '', sections });
});

test.each([
  ['a card', 'onPress', true],
  ['the control of a download, where the customer may be asked something', 'onStatePress', false],
] as const)('a press on %s that fails says why', async (_, press, isCovered) => {
  // Replaced by the promise's `reject` once the press has called the function, so `fail` may only
  // be used after that.
  let fail = (_error: Error) => {};
  const viewModel = open(
    async () => new Observable(sections),
    () => new Promise((_resolve, reject) => (fail = reject)),
  );
  await settle();
  const pressed = viewModel[press](rain);
  // Read while the promise is still open: a card covers the screen with `loading`, the control of
  // a download does not.
  expect(viewModel.viewData.loading).toBe(isCovered);
  fail(new Error('No link for download!'));
  await pressed;
  expect(viewModel.viewData).toMatchObject({ loading: false, error: 'No link for download!', sections });
});
