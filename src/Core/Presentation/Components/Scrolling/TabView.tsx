import { Animated, type TextStyle, View, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';
import { PressArea } from '#/Platform/Press/PressArea';
import { AnimatedImageView } from '../Images/AnimatedImageView';
import { kitView } from '../Kit/kitView';
import { blend, useActivity } from '../Motion/useAnimation';
import { ThemedText } from '../Texts/AnimatedTextView';
import type { NavigationTab } from './tabs';

interface TabProps {
  value: NavigationTab;
  isActive?: boolean;
  onPress?: (tab: NavigationTab) => void;
  /** White, for dark ground. */
  light?: boolean;
  containerStyle?: ViewStyle;
  textStyle?: TextStyle;
  testID?: string;
}

const WHITE = '#fff';

/** A tab can be pressed from so far above what is drawn of it. Its row lies that much higher, over what stands before. */
export const ROOM_ABOVE = 10;

const getStyle = ({ colors }: StyleTheme, media: MediaQuery, _window: Size, props: TabProps) => {
  const { light, containerStyle, textStyle } = props;
  return {
    container: {},
    tab: {
      flexGrow: 1,
      flexDirection: 'row',
      justifyContent: 'center',
      alignItems: 'center',
      paddingBottom: 13,
      paddingHorizontal: 10,
      ...containerStyle,
    } as ViewStyle,
    text: { textAlign: 'center', ...media.md({ textAlign: 'auto' }) } as TextStyle,
    tabIcon: { marginRight: 10 },
    tabTitle: {
      fontSize: 14,
      fontWeight: 'bold',
      color: light ? WHITE : 'rgb(99, 120, 143)',
      ...textStyle,
    } as TextStyle,
    activeTabTitle: { color: light ? WHITE : colors?.secondary_color || 'rgb(17, 85, 204)' },
    activeTab: {
      height: 3,
      borderRadius: 3,
      backgroundColor: light ? WHITE : colors?.secondary_color || '#1155CC',
    },
  };
};

/** One tab of a row: a title with a bar below it while it is the active one. */
export const TabView = kitView(
  Configuration.ComponentNames.tab,
  getStyle,
)((props: TabProps & BoundProps<typeof getStyle>) => {
  const { value, isActive = false, onPress, testID, style } = props;
  const { title, tag, image, icon } = value;
  const active = useActivity(isActive);
  // A studio's colours are for its own ground: on a dark one they could not be read.
  const color = props.light ? WHITE : blend(active, style.tabTitle.color, style.activeTabTitle.color);
  return (
    <PressArea
      role="tab"
      aria-selected={isActive}
      testID={`tab-${testID ?? value.testID ?? tag ?? title}`}
      onPress={() => onPress?.(value)}
      style={[{ flexGrow: 1, paddingTop: ROOM_ABOVE }, style.container]}
    >
      <View style={style.tab}>
        {image || icon ? (
          <View style={style.tabIcon}>
            <AnimatedImageView image={image} icon={icon} containerStyle={{ width: 20, height: 20 }} />
          </View>
        ) : null}
        <ThemedText textStyle={[style.text, style.tabTitle, { color }]}>{title}</ThemedText>
      </View>
      <Animated.View style={[style.activeTab, { opacity: active }]} />
    </PressArea>
  );
});
