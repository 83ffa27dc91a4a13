import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import {
  AnimatedScrollView,
  type AnimatedScrollViewProps,
} from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { ErrorBoundary } from '../ErrorBoundary';

const widths = { sm: 400, 'sm-md': 600, md: 700, lg: 1090 };

export type ShellSize = keyof typeof widths;

interface ShellProps {
  /** How wide the column gets at most: as wide as "lg" when absent. */
  size?: ShellSize;
  containerStyle?: StyleProp<ViewStyle>;
  /** Of the scroll view. */
  shellStyle?: StyleProp<ViewStyle>;
  shellContentStyle?: StyleProp<ViewStyle>;
  scrollViewRef?: AnimatedScrollViewProps['scrollViewRef'];
  scrollViewProps?: AnimatedScrollViewProps;
}

const getStyle = (_theme: StyleTheme, media: MediaQuery, _window: Size, props: ShellProps) => {
  const { size } = props;
  const shell: ViewStyle = {
    flex: 1,
    width: '100%',
    maxWidth: '100%',
    ...media.sm({ maxWidth: widths.lg }),
    ...(size && { maxWidth: widths[size] }),
  };
  const container: ViewStyle = { flex: 1, alignItems: 'center' };
  return {
    container: { ...container, ...StyleSheet.flatten(props.containerStyle) },
    shell: { ...shell, ...StyleSheet.flatten(props.shellStyle) },
    shellContent: { minHeight: '100%', padding: 20, ...StyleSheet.flatten(props.shellContentStyle) } as ViewStyle,
  };
};

/** A scrolling column that stays readable in wide windows. */
export const ShellView = kitView(
  Configuration.ComponentNames.shell,
  getStyle,
)(
  ({
    style,
    scrollViewRef,
    scrollViewProps,
    children,
  }: PropsWithChildren<ShellProps> & BoundProps<typeof getStyle>) => (
    <View style={style.container}>
      <AnimatedScrollView
        scrollViewRef={scrollViewRef}
        containerStyle={style.shell}
        contentContainerStyle={style.shellContent}
        {...scrollViewProps}
      >
        <ErrorBoundary>{children}</ErrorBoundary>
      </AnimatedScrollView>
    </View>
  ),
);
