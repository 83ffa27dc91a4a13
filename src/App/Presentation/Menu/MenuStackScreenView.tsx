import { useMemo, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { getIsLandscape, getScreenOffset } from '#/Core/Frame/Theme/screen';
import { LoadingPopUpView } from '#/Core/Presentation/Components/Overlays/LoadingPopUpView';
import { CustomScreenView } from '#/Core/Presentation/Navigation/CustomScreenView';
import { NavigatorView } from '#/Core/Presentation/Navigation/Navigator/NavigatorView';
import { ErrorPopUpView } from '#/Core/Presentation/Navigation/PopUps/ErrorPopUpView';
import { ToastView } from '#/Core/Presentation/Navigation/Toasts/ToastView';
import { CollapsableMediaPlayer, MediaLibraryRoutes } from '#/MediaLibrary';
import { hideCovered } from '#/Platform/Focus/hideCovered';
import { AppConfiguration } from '../AppConfiguration';
import { AppRoutes } from '../AppRoutes';
import { appView } from '../appView';
import { MenuScreens } from '../MenuScreens';
import { SettingsFabComponent } from '../More/SettingsFabComponent';
import { TemplateScreenView } from '../Templates/TemplateScreenView';
import type { MenuEntry } from '../types';
import { MenuView } from './MenuView';
import { TabBarView } from './TabBarView';
import { IMenuStackScreenViewModelType, type IMenuStackScreenViewModel } from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => {
  const { top, right } = getScreenOffset().value;
  const column = (maxWidth: number) => ({ maxWidth, marginTop: 70 });
  return {
    wrapper: { flex: 1, backgroundColor: getColorScheme().value.colors.background } as ViewStyle,
    /** Side menu, page and settings. */
    container: { flex: 1, flexDirection: 'row' } as ViewStyle,
    content: { flex: 1, alignItems: 'center' } as ViewStyle,
    body: {
      flex: 1,
      width: '100%',
      ...(!getIsLandscape().value && media.md(column(700))),
      ...media.lg(column(1090)),
    } as ViewStyle,
    end: { marginTop: top + 20, marginRight: right + 20 } as ViewStyle,
    /** Below the header of the expanded player. */
    toastTop: top + 60,
    menu: { visible: media.md({}) !== null },
  };
};

/** The application once it has started: the studio's pages, and the menu that leads to them around these. */
export const MenuStackScreenView = appView(AppConfiguration.ComponentNames.menuStack, getStyle, {
  viewModel: IMenuStackScreenViewModelType,
})(({
  viewModel,
  style,
  assets,
  localization,
}: BoundProps<typeof getStyle> & { viewModel: IMenuStackScreenViewModel }) => {
  const { options, screens, loading, error } = viewModel.viewData;
  const hasSideMenu = style.menu.visible;
  const [bodyHeight, setBodyHeight] = useState(0);
  const [measuredTabBar, setMeasuredTabBar] = useState(0);
  const tabBarHeight = hasSideMenu ? 0 : measuredTabBar;
  /** Of the bar of the player, which pages leave free. */
  const [playerHeight, setPlayerHeight] = useState(0);
  const [isPlayerExpanded, setPlayerExpanded] = useState(false);
  const routes = useMemo(
    () => [
      ...screens.map(({ id, title, screen_name }) => ({
        name: screen_name,
        component: TemplateScreenView,
        options: { title },
        initialParams: { id },
      })),
      ...MenuScreens,
    ],
    [screens],
  );
  const moreTitle = localization.more || 'More';
  const moreImage = assets.images?.more_url;
  const entries = useMemo<MenuEntry[]>(
    () => [
      ...options,
      {
        screen_name: AppRoutes.More,
        title: moreTitle,
        icon_url: moreImage,
        icon: 'kq-more',
        hidden: hasSideMenu,
        onPress: viewModel.onMore,
      },
    ],
    [options, moreTitle, moreImage, hasSideMenu, viewModel],
  );
  const bottom = tabBarHeight + playerHeight + (tabBarHeight || playerHeight ? 10 : 0);
  const toastProps = useMemo(() => {
    // The controls of the expanded player are at its lower edge, where toasts would cover them.
    const place = isPlayerExpanded ? { top: style.toastTop, bottom: 'auto' as const } : { bottom };
    return { containerStyle: { ...place, zIndex: 2, elevation: 22 } };
  }, [bottom, style.toastTop, isPlayerExpanded]);
  return (
    <View style={style.wrapper}>
      <View style={style.container}>
        {hasSideMenu && (
          <MenuView options={entries} onLogoPress={() => void viewModel.navigateToApp()} host={viewModel.host} />
        )}
        <View style={style.content}>
          <View style={style.body} onLayout={({ nativeEvent }) => setBodyHeight(nativeEvent.layout.height)}>
            <View {...hideCovered(isPlayerExpanded)} style={{ flex: 1 }}>
              {/* Headers keep clear of what the phone has at its edges only as far as the menu leaves them there. */}
              <SafeAreaProvider>
                <NavigatorView screens={routes} />
              </SafeAreaProvider>
              <View style={{ height: playerHeight }} />
              {!hasSideMenu && (
                <TabBarView
                  options={entries}
                  onLayout={({ nativeEvent }) => setMeasuredTabBar(nativeEvent.layout.height)}
                />
              )}
            </View>
            <CustomScreenView
              name={MediaLibraryRoutes.MediaPlayer}
              Component={CollapsableMediaPlayer}
              props={{
                maxHeight: bodyHeight,
                bottomOffset: tabBarHeight,
                onCollapseHeight: setPlayerHeight,
                onExpand: setPlayerExpanded,
              }}
            />
            <CustomScreenView name={CoreRoutes.toast} Component={ToastView} props={toastProps} />
          </View>
        </View>
        {hasSideMenu && (
          <View style={style.end}>
            <SettingsFabComponent {...viewModel.host} />
          </View>
        )}
      </View>
      <LoadingPopUpView visible={loading} />
      {!!error && <ErrorPopUpView visible description={error} onDismiss={viewModel.onDismissError} />}
    </View>
  );
});
