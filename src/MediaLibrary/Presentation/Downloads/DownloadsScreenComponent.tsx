/*
 * Lists the downloads by section, one card for each recording, or says that there are none and may
 * offer a way to find some. All data comes from the view model, which starts loading when it is
 * constructed, so the screen requests nothing itself. Presses on cards go straight to the view
 * model's functions. The recording in the player is matched by id to mark its card.
 */
import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { H5View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { useLogoHeader } from '#/Core/Presentation/Navigation/ScreenFrame/useLogoHeader';
import { MediaLibraryConfig } from '#/MediaLibrary/MediaLibraryConfig';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { mediaView } from '../mediaView';
import { CompactCardView } from './CompactCardView';
import { IDownloadsScreenViewModelType, type IDownloadsScreenViewModel } from './types';

/**
 * `header` and `logo` are not used by the views below: they reach `useLogoHeader` with the whole
 * style. The header is visible only where `media.md({})` gives nothing truthy.
 */
const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  header: { visible: !media.md({}) },
  logo: { width: '80%', height: 30 } as ViewStyle,
  section: { marginBottom: 15 } as ViewStyle,
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 20 } as ViewStyle,
  noDownloads: { marginBottom: 0, textAlign: 'center' } as TextStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  /**
   * Set when the screen is opened from the menu; if it is missing, the screen keeps its back
   * button.
   */
  route: { params?: { removeBackButton?: boolean } };
  viewModel: IDownloadsScreenViewModel;
}

const { downloadsScreen } = MediaLibraryConfiguration.ComponentNames;

/** The recordings that can be played without a connection, and those that are on their way. */
export const DownloadsScreenComponent = mediaView(downloadsScreen, getStyle, {
  viewModel: IDownloadsScreenViewModelType,
})(({ navigation, route, viewModel, style, assets, localization }: Props) => {
  // `media` is what the player holds, not a download, and is null when it holds nothing.
  const { loading, sections, error, media } = viewModel.viewData;
  // Decides two things together: the back button goes, and the options with the logo come in.
  const isInMenu = !!route.params?.removeBackButton;
  // Called whether or not its result is needed, because hooks have to run in the same order on
  // every drawing.
  const logoHeader = useLogoHeader(assets, style);
  // While the first load runs there are no sections, so neither the note nor the list shows. The
  // note needs both the end of loading and an empty list. The list needs only sections, so it
  // stays in place when a press on a card sets `loading` again. The button to find recordings
  // appears only if the view model has an `onFind`.
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={MediaLibraryConfig.moduleName}
      componentName={downloadsScreen}
      title={localization.title || localization.downloads || 'Downloads'}
      hideBackButton={isInMenu}
      options={isInMenu ? logoHeader : undefined}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
    >
      {!loading && !sections.length && (
        <View style={style.empty}>
          <ParagraphView textStyle={style.noDownloads}>{localization.no_downloads || 'No downloads'}</ParagraphView>
          {viewModel.onFind && (
            <PrimaryButtonView
              text={localization.find_recordings || 'Find recordings'}
              onPress={() => void viewModel.onFind?.()}
            />
          )}
        </View>
      )}
      {sections.length > 0 && (
        <AnimatedScrollView>
          <ContainerView>
            {sections.map(({ id, title, items }) => (
              <View key={`${id} ${title}`} style={style.section}>
                <H5View aria-level={2}>{title}</H5View>
                {items.map((item) => {
                  // If the player holds recording 3 and plays it, card 3 gets `isActive` and
                  // `isPlaying`, and card 4 neither. Once paused, card 3 keeps only `isActive`.
                  const isActive = isSameId(item.id, media?.id);
                  return (
                    <CompactCardView
                      key={item.id}
                      value={item}
                      isActive={isActive}
                      isPlaying={isActive && !!media?.isPlaying}
                      onPress={viewModel.onPress}
                      onStatePress={viewModel.onStatePress}
                    />
                  );
                })}
              </View>
            ))}
          </ContainerView>
        </AnimatedScrollView>
      )}
    </BaseScreenComponent>
  );
});
