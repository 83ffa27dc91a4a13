import { Animated, ScrollView, type ViewStyle } from 'react-native';
import { getBrandTitle } from '#/Core/Data/Configuration/getBrandTitle';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { getScreenOffset } from '#/Core/Frame/Theme/screen';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { PressArea } from '#/Platform/Press/PressArea';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import { RightsFooterComponent } from '../Information/RightsFooterComponent';
import type { MenuEntry, OpeningHost } from '../types';
import { MenuItemView } from './MenuItemView';
import { useAppRoute } from './useAppRoute';

interface MenuProps {
  options: readonly MenuEntry[];
  onLogoPress: () => void;
  host?: OpeningHost;
}

const getStyle = ({ useSimpeAnimatedValue: follow }: StyleTheme, media: MediaQuery) => {
  const { top, bottom, left } = getScreenOffset().value;
  const isWide = media.xl({}) !== null;
  const width = left + (isWide ? 220 : 90);
  return {
    container: {
      width: '100%',
      maxWidth: follow('width', width, { initialValue: 200, duration: 200 }),
      paddingLeft: left,
      backgroundColor: getColorScheme().value.colors.background,
    } as const,
    content: {
      flexGrow: 1,
      paddingTop: top + 20,
      paddingBottom: bottom + 20,
      paddingHorizontal: 14,
      gap: 4,
    } as ViewStyle,
    footer: {
      display: isWide ? 'flex' : 'none',
      alignItems: 'flex-start',
      marginTop: 'auto',
      paddingLeft: 16,
    } as ViewStyle,
    logoContainer: { height: isWide ? 100 : 30, marginBottom: 16 } as ViewStyle,
  };
};

/** The main menu where the window is wide: the studio's logo and its pages one below the other. */
export const MenuView = appView(
  AppConfiguration.ComponentNames.menu,
  getStyle,
)((props: MenuProps & BoundProps<typeof getStyle>) => {
  const { options, onLogoPress, host, assets, style, getAppConfigurationUseCase } = props;
  const [route] = useAppRoute();
  const { home_logo_dark_url, home_logo_url, logo_url } = assets.images ?? {};
  return (
    <Animated.View role="navigation" style={style.container}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={style.content}>
        <PressArea
          role="button"
          aria-label={getBrandTitle(getAppConfigurationUseCase.configuration.value)}
          hitSlop={7}
          onPress={onLogoPress}
        >
          <AnimatedImageView
            image={getColorScheme().value.scheme === 'dark' ? home_logo_dark_url : home_logo_url}
            fallbackImage={logo_url}
            resizeMode="contain"
            removeSkeleton
            containerStyle={style.logoContainer}
          />
        </PressArea>
        {options
          .filter(({ hidden }) => !hidden)
          .map((entry) => (
            <MenuItemView
              key={entry.id ?? entry.screen_name}
              value={entry}
              isActive={entry.screen_name === route}
              onPress={() => entry.onPress()}
            />
          ))}
        <RightsFooterComponent type="simple" containerStyle={style.footer} {...host} />
      </ScrollView>
    </Animated.View>
  );
});
