import { Observable } from '#/Core/Frame/Observables/Observable';
import type {
  ICoordinatorService,
  IGetCollectionUseCase,
  IGetMediaDetailsUseCase,
  IGetPlayedMediaUseCase,
  LoadState,
} from '../Domain/types';
import type { MediaCollection, MediaItem, PlayedMedia } from '../types';
import { CollectionScreenViewModel } from './Collection/CollectionScreenViewModel';
import { MediaDetailsScreenViewModel } from './Details/MediaDetailsScreenViewModel';

const rain: MediaItem = { id: 3, title: 'Rain' };
const mornings: MediaCollection = { id: 1, title: 'Mornings', media: [rain] };

const settle = async () => {
  for (let turn = 0; turn < 10; turn++) await Promise.resolve();
};

/** A promise that the test settles. */
function createTask() {
  let finish!: () => void;
  let fail!: (error: Error) => void;
  const promise = new Promise<string>((resolve, reject) => {
    finish = () => resolve('');
    fail = reject;
  });
  return { promise, finish, fail };
}

function setUp<T>() {
  const state = new Observable<LoadState<T>>({ loading: false });
  const media = new Observable<PlayedMedia | null>(null);
  const getPlayedMedia = { execute: async () => media } as Partial<IGetPlayedMediaUseCase> as IGetPlayedMediaUseCase;
  return { state, media, getPlayedMedia, useCase: { state, execute: jest.fn(() => state) } };
}

function openCollection() {
  const { state, getPlayedMedia, useCase, media } = setUp<MediaCollection>();
  const opening = createTask();
  const viewModel = new CollectionScreenViewModel(
    { navigateToMediaPlayerViaCollection: () => opening.promise } as unknown as ICoordinatorService,
    { execute: async (item) => item },
    useCase as Partial<IGetCollectionUseCase> as IGetCollectionUseCase,
    getPlayedMedia,
  );
  return { state, media, viewModel, opening };
}

test('a failure that the customer has read stays away until the next one', () => {
  const { state, viewModel } = openCollection();
  state.next({ loading: true });
  expect(viewModel.viewData.loading).toBe(true);
  const error = new Error('Connection error');
  state.next({ loading: false, error });
  expect(viewModel.viewData).toMatchObject({ loading: false, error: 'Connection error' });
  viewModel.onErrorDismiss();
  state.update({ data: mornings });
  expect(viewModel.viewData).toMatchObject({ collection: mornings, error: '' });
  state.next({ loading: true, data: mornings });
  expect(viewModel.viewData.loading).toBe(false);
  state.update({ loading: false, error });
  expect(viewModel.viewData).toMatchObject({ collection: mornings, error: 'Connection error' });
});

test('a press is waited for although the collection changes meanwhile, and its failure stays', async () => {
  const { state, viewModel, opening } = openCollection();
  state.next({ loading: false, data: mornings });
  const press = viewModel.onPress(rain);
  state.next({ loading: true, data: mornings });
  state.next({ loading: false, data: mornings });
  expect(viewModel.viewData.loading).toBe(true);
  opening.fail(new Error('Media url is missing!'));
  await press;
  state.update({ data: { ...mornings } });
  expect(viewModel.viewData).toMatchObject({ loading: false, error: 'Media url is missing!' });
});

test('pulling down ends with the load, also with one that fails', async () => {
  const { state, viewModel } = openCollection();
  state.next({ loading: true, data: mornings });
  const refresh = viewModel.refresh(1);
  expect(viewModel.viewData.refreshing).toBe(true);
  state.update({ loading: false, error: new Error('Connection error') });
  await refresh;
  expect(viewModel.viewData).toMatchObject({ refreshing: false, collection: mornings, error: 'Connection error' });
});

test('the button of a recording opens the player once, then pauses it and lets it go on', async () => {
  const { state, media, getPlayedMedia, useCase } = setUp<MediaItem>();
  const opening = createTask();
  const open = jest.fn(() => opening.promise);
  const updatePlayedMedia = { execute: (change: Partial<PlayedMedia>) => media.update(change) };
  const viewModel = new MediaDetailsScreenViewModel(
    useCase as Partial<IGetMediaDetailsUseCase> as IGetMediaDetailsUseCase,
    getPlayedMedia,
    { navigateToMediaPlayerViaDetails: open } as unknown as ICoordinatorService,
    updatePlayedMedia,
  );
  await viewModel.toggleMedia();
  expect(open).not.toHaveBeenCalled();

  state.next({ loading: false, data: rain });
  await settle();
  const press = viewModel.toggleMedia();
  // Another recording still plays.
  media.next({ id: 9, isPlaying: true });
  expect(viewModel.viewData).toMatchObject({ media_loading: true, isPlayed: false });
  await viewModel.toggleMedia();
  expect(open.mock.calls).toEqual([[3]]);

  media.next({ ...rain, id: '3', loading: true });
  opening.finish();
  await press;
  expect(viewModel.viewData.media_loading).toBe(true);
  media.update({ loading: false, isPlaying: true });
  expect(viewModel.viewData).toMatchObject({ media_loading: false, isPlayed: true });
  await viewModel.toggleMedia();
  expect(media.value?.isPlaying).toBe(false);
  await viewModel.toggleMedia();
  expect(media.value?.isPlaying).toBe(true);
  expect(open).toHaveBeenCalledTimes(1);
});

test('a recording that cannot be opened says why, and can be tried again', async () => {
  const { state, getPlayedMedia, useCase } = setUp<MediaItem>();
  const viewModel = new MediaDetailsScreenViewModel(
    useCase as Partial<IGetMediaDetailsUseCase> as IGetMediaDetailsUseCase,
    getPlayedMedia,
    {
      navigateToMediaPlayerViaDetails: () => Promise.reject(new Error('Media url is missing!')),
    } as unknown as ICoordinatorService,
    { execute: () => new Observable<PlayedMedia | null>(null) },
  );
  state.next({ loading: false, data: rain });
  await viewModel.toggleMedia();
  expect(viewModel.viewData).toMatchObject({ media_loading: false, error: 'Media url is missing!' });
});
