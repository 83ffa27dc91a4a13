import { useContext, useLayoutEffect } from 'react';
import { FlatList, type TextStyle, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { getIsLandscape, getScreenOffset, type Size } from '#/Core/Frame/Theme/screen';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { RefreshView } from '#/Core/Presentation/Components/Scrolling/RefreshView';
import { H2View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import { getPictureStyle, PictureHeaderView } from '#/Core/Presentation/Navigation/ScreenFrame/PictureHeaderView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { MediaLibraryConfig } from '#/MediaLibrary/MediaLibraryConfig';
import type { MediaCollection, MediaId, MediaItem } from '#/MediaLibrary/types';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { mediaView } from '../mediaView';
import { MediaView } from './MediaView';
import { ReadMoreView } from './ReadMoreView';
import { ICollectionScreenViewModelType, type ICollectionScreenViewModel } from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery, window: Size) => ({
  list: { flexGrow: 1, paddingBottom: 20 } as ViewStyle,
  image: getPictureStyle(media, window),
  header: {} as ViewStyle,
  intro: { paddingTop: 10, paddingBottom: 10, paddingHorizontal: 20 } as ViewStyle,
  title: {} as TextStyle,
  author: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 20 } as ViewStyle,
  authorImage: {
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 2,
    borderColor: '#fff',
    overflow: 'hidden',
  } as ViewStyle,
  authorName: { flexShrink: 1, marginBottom: 0 } as TextStyle,
  noItems: { marginTop: window.height / 4, marginHorizontal: 20, textAlign: 'center' } as TextStyle,
});

type Style = ReturnType<typeof getStyle>;

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  route: { params?: { id?: MediaId } };
  viewModel: ICollectionScreenViewModel;
}

const { collectionScreen } = MediaLibraryConfiguration.ComponentNames;

/** The same recording may be in a collection twice. */
const keyOf = ({ id }: MediaItem, place: number) => `${id} ${place}`;

/** A collection, whose recordings can be hundreds: only those near the window are drawn. */
export const CollectionScreenComponent = mediaView(collectionScreen, getStyle, {
  viewModel: ICollectionScreenViewModelType,
})(({ navigation, route, viewModel, style, localization }: Props) => {
  const id = route.params?.id ?? '';
  const { collection, media, loading, refreshing, error } = viewModel.viewData;
  // Before the first drawing shows: what is held is there at once.
  useLayoutEffect(() => viewModel.getCollection(id), [viewModel, id]);
  const insets = useContext(SafeAreaInsetsContext) ?? getScreenOffset().value;
  const sides = getIsLandscape().value && { paddingLeft: insets.left, paddingRight: insets.right };
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={MediaLibraryConfig.moduleName}
      componentName={collectionScreen}
      title={collection?.title}
      hideHeader
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
    >
      <FlatList
        showsVerticalScrollIndicator={false}
        contentContainerStyle={style.list}
        refreshControl={<RefreshView refreshing={refreshing} onRefresh={() => void viewModel.refresh(id)} />}
        ListHeaderComponent={
          <>
            <PictureHeaderView
              record={collection}
              pictureStyle={style.image}
              headerStyle={style.header}
              onBack={viewModel.onDismiss}
            />
            {collection && (
              <View style={sides}>
                <Introduction collection={collection} style={style} />
              </View>
            )}
          </>
        }
        data={collection?.media}
        keyExtractor={keyOf}
        renderItem={({ item }) => {
          const isActive = isSameId(item.id, media?.id);
          return (
            <View style={sides}>
              <MediaView
                value={item}
                isActive={isActive}
                isPlaying={isActive && !!media?.isPlaying}
                onPress={viewModel.onPress}
                onLike={viewModel.onAddFavouriteMedia}
              />
            </View>
          );
        }}
        ListEmptyComponent={
          loading ? undefined : (
            <ParagraphView textStyle={style.noItems}>
              {localization.no_items ||
                localization.this_playlist_is_currently_empty ||
                'This playlist is currently empty.'}
            </ParagraphView>
          )
        }
      />
    </BaseScreenComponent>
  );
});

function Introduction({ collection, style }: { collection: MediaCollection; style: Style }) {
  const { title, author, author_image_url, description } = collection;
  return (
    <View style={style.intro}>
      {!!title && (
        <H2View aria-level={1} fontWeight="semibold" numberOfLines={1} ellipsizeMode="tail" textStyle={style.title}>
          {title}
        </H2View>
      )}
      {!!author && (
        <View style={style.author}>
          {!!author_image_url && (
            <AnimatedImageView image={author_image_url} resizeMode="cover" containerStyle={style.authorImage} />
          )}
          <ParagraphView textStyle={style.authorName}>{author}</ParagraphView>
        </View>
      )}
      {!!description && <ReadMoreView key={collection.id}>{description}</ReadMoreView>}
    </View>
  );
}
