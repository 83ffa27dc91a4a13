import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Application } from '#/Core/Frame/Application/Application';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorType } from '#/Core/Frame/Contracts/navigation';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { NavigationWrapperView } from '#/Core/Presentation/Navigation/Navigator/NavigationWrapperView';
import { NavigatorView } from '#/Core/Presentation/Navigation/Navigator/NavigatorView';
import * as covers from '#/MediaLibrary/getCover';
import { MediaLibraryConfig } from '#/MediaLibrary/MediaLibraryConfig';
import { MediaLibraryProviderFactory } from '#/MediaLibrary/MediaLibraryProviderFactory';
import type { MediaItem } from '#/MediaLibrary/types';
import { CollectionScreenComponent } from './CollectionScreenComponent';
import { ReadMoreView } from './ReadMoreView';
import { ICollectionScreenViewModelType, type CollectionViewData, type ICollectionScreenViewModel } from './types';

let viewModel: Shown;

@injectable()
class Shown extends ViewModel<CollectionViewData> implements ICollectionScreenViewModel {
  readonly getCollection = jest.fn();
  readonly refresh = jest.fn();
  readonly onPress = jest.fn();
  readonly onAddFavouriteMedia = jest.fn();
  readonly onErrorDismiss = jest.fn();
  readonly onDismiss = jest.fn();

  constructor() {
    super({ media: null, collection: null, loading: false, error: '', refreshing: false });
    // eslint-disable-next-line typescript/no-this-alias -- the screen makes its own
    viewModel = this;
  }
}

Application.providers.setProvider(MediaLibraryConfig.provider, {
  factory() {
    const provider = MediaLibraryProviderFactory.create();
    provider.bind(ICollectionScreenViewModelType).with(() => Shown);
    return provider;
  },
});

const recordings: MediaItem[] = ['Rain', 'Sea', 'Wind'].map((title, id) => ({ id, title }));
const show = (change: Partial<CollectionViewData>) => act(() => viewModel.updateViewData(change));

const frame = { x: 0, y: 0, width: 390, height: 844 };
const safeAreaProps = { initialMetrics: { frame, insets: { top: 0, bottom: 0, left: 0, right: 0 } } };
const wait = () => act(() => jest.advanceTimersByTimeAsync(500));

const open = async (id: string) => {
  render(
    <NavigationWrapperView safeAreaProps={safeAreaProps}>
      <NavigatorView screens={[{ name: 'collection', getComponent: () => CollectionScreenComponent }]} />
    </NavigationWrapperView>,
  );
  await wait();
  await act(() => fromCore(ICoordinatorType).navigate('collection', { id }));
  await wait();
};

test('the screen follows the id of its route; rows tell what the player does, and each is drawn anew for itself alone', async () => {
  await open('1');
  expect(viewModel.getCollection.mock.calls).toEqual([[''], ['1']]);
  expect(screen.getByText('This playlist is currently empty.')).toBeTruthy();
  show({ collection: { id: 1, media: recordings } });
  expect(screen.queryByText('This playlist is currently empty.')).toBeNull();

  const drawn = jest.spyOn(covers, 'getCover');
  const titles = () => drawn.mock.calls.splice(0).map(([{ title }]) => title);
  show({ media: { ...recordings[1]!, isPlaying: true } });
  expect(titles()).toEqual(['Sea']);
  expect(screen.getByRole('button', { name: 'Sea, Playing' })).toBeTruthy();
  show({ media: { ...recordings[1]!, isPlaying: true, position: 5 } });
  expect(titles()).toEqual([]);
  const marked = { ...recordings[2]!, favourite: true };
  show({ collection: { id: 1, media: [recordings[0]!, recordings[1]!, marked] } });
  expect(titles()).toEqual(['Wind']);

  fireEvent.press(screen.getByRole('switch', { name: 'Favourite, Wind', checked: true }));
  expect(viewModel.onAddFavouriteMedia).toHaveBeenCalledWith(marked);
  fireEvent.press(screen.getByRole('button', { name: 'Rain' }));
  expect(viewModel.onPress).toHaveBeenCalledWith(recordings[0]);
});

test('the way back has its usual colour where the server writes an empty address for the picture', async () => {
  await open('2');
  const getArrow = () => within(screen.getByRole('button', { name: 'Back' })).UNSAFE_getByType(AnimatedImageView);
  const { color } = getArrow().props;
  show({ collection: { id: 2, media: [], background_image_url: '' } });
  expect(getArrow().props.color).toBe(color);
});

test('a description opens to the whole of it, and one of a single line has nothing to open', () => {
  const text = 'From the first yawn to the bus stop';
  render(<ReadMoreView>{text}</ReadMoreView>);
  const measure = (height: number) =>
    fireEvent(screen.getByText(text), 'layout', { nativeEvent: { layout: { height } } });
  measure(18);
  expect(screen.queryByRole('button')).toBeNull();
  measure(200);
  fireEvent.press(screen.getByRole('button', { name: 'more', expanded: false }));
  fireEvent.press(screen.getByText(text));
  fireEvent.press(screen.getByText(text));
  expect(screen.getByRole('button', { name: 'hide', expanded: true })).toBeTruthy();
});
