import { useState } from 'react';
import { Animated, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { getLayoutGround } from '#/Core/Data/Theme/readLayout';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { firstLetter } from '#/Core/Frame/Helpers/firstLetter';
import { getContentColor } from '#/Core/Frame/Theme/colors';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { useActivity } from '#/Core/Presentation/Components/Motion/useAnimation';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { PressArea } from '#/Platform/Press/PressArea';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import type { MenuEntry } from '../types';
import { currentProps } from './currentProps';

interface MenuItemProps {
  value: MenuEntry;
  isActive: boolean;
  onPress: (value: MenuEntry) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

const getStyle = (theme: StyleTheme, media: MediaQuery) => {
  const { colors } = theme;
  const isWide = media.xl({}) !== null;
  const ground = getLayoutGround(theme, 'menu_item', 'activeItem') || colors?.primary_color || 'rgba(114, 114, 114, 1)';
  return {
    container: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: isWide ? 'flex-start' : 'center',
      minHeight: 44,
      paddingVertical: 10,
      paddingHorizontal: isWide ? 16 : 10,
      borderRadius: 22,
      overflow: 'hidden',
    } as ViewStyle,
    icon: { width: 20, height: 20, ...(isWide && { marginRight: 15 }) },
    title: {
      flexShrink: 1,
      fontSize: 16,
      fontWeight: '600',
      textAlign: isWide ? 'left' : 'center',
    } as TextStyle,
    inactiveItem: {} as ViewStyle,
    activeItem: { backgroundColor: ground } as ViewStyle,
    activeText: { color: getContentColor(ground, colors?.text_color) } as TextStyle,
    inactiveText: { color: getColorScheme().value.colors.text } as TextStyle,
    smallScreen: !isWide,
  };
};

/** One page in the side menu: in the narrow one its icon, or the first letter of its title. */
export const MenuItemView = appView(
  AppConfiguration.ComponentNames.menuItem,
  getStyle,
)((props: MenuItemProps & BoundProps<typeof getStyle>) => {
  const { value, isActive, onPress, containerStyle, style } = props;
  const { title = '', icon, icon_url, screen_name } = value;
  const picture = icon_url || icon;
  const [missing, setMissing] = useState<typeof picture>();
  const hasIcon = !!picture && picture !== missing;
  const { color } = isActive ? style.activeText : style.inactiveText;
  const text = !style.smallScreen ? title : hasIcon ? '' : firstLetter(title);
  return (
    <PressArea
      role="button"
      aria-label={title}
      {...currentProps(isActive)}
      testID={screen_name}
      onPress={() => onPress(value)}
      style={[style.container, style.inactiveItem, containerStyle]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, style.activeItem, { opacity: useActivity(isActive, true) }]} />
      {hasIcon && (
        <AnimatedImageView
          image={icon_url}
          icon={icon}
          color={color}
          removeSkeleton
          containerStyle={style.icon}
          // A glyph stands in for its picture, and the title for either.
          onError={icon_url && icon ? undefined : () => setMissing(picture)}
        />
      )}
      {text ? (
        <ThemedText numberOfLines={2} textStyle={[style.title, { color }]}>
          {text}
        </ThemedText>
      ) : null}
    </PressArea>
  );
});
