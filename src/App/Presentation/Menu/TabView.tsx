import { memo } from 'react';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { PressArea } from '#/Platform/Press/PressArea';
import type { MenuEntry } from '../types';
import { currentProps } from './currentProps';

interface TabProps {
  entry: MenuEntry;
  isActive: boolean;
  style: Record<'button', ViewStyle> &
    Record<'text' | 'route' | 'activeRoute', TextStyle> & { icon: { width: number; height: number } };
}

/** Larger letters would cut the titles, which assistive technology reads out whole. */
const LARGEST = 1.4;

/** One page in the tab bar. It is drawn anew when it is opened or left, not for every other one. */
export const TabView = memo(({ entry, isActive, style }: TabProps) => {
  const { screen_name, title, icon, icon_url } = entry;
  const look = isActive ? style.activeRoute : style.route;
  return (
    <PressArea
      role="button"
      aria-label={title}
      {...currentProps(isActive)}
      testID={screen_name}
      onPress={() => entry.onPress()}
      style={style.button}
    >
      <View style={styles.iconBox}>
        {isActive && <View style={[StyleSheet.absoluteFill, styles.mark, { backgroundColor: look.color }]} />}
        <AnimatedImageView image={icon_url} icon={icon} color={look.color} removeSkeleton containerStyle={style.icon} />
      </View>
      <ThemedText numberOfLines={1} maxFontSizeMultiplier={LARGEST} textStyle={[style.text, look]}>
        {title}
      </ThemedText>
    </PressArea>
  );
});

const styles = StyleSheet.create({
  // Narrower where many share the row.
  iconBox: { width: '100%', maxWidth: 52, height: 26, alignItems: 'center', paddingVertical: 3 },
  mark: { borderRadius: 13, opacity: 0.12 },
});
