import { useContext, useEffectEvent, useLayoutEffect, useRef } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
  type ScrollViewInstance,
} from 'react-native';
import { useAnimation } from '../Motion/useAnimation';
import { FooterContext } from './FooterFrame';
import { type ForField, useKeyboardRoom } from './useKeyboardRoom';

export interface AnimatedScrollViewProps extends Omit<ScrollViewProps, 'scrollViewRef'> {
  /** Gets the scroll view once it exists, to scroll it. */
  scrollViewRef?: (scrollView: ScrollViewInstance) => void;
  /** Of the box around the scroll view, which fills the height that its parent has left. */
  containerStyle?: StyleProp<ViewStyle>;
  shadowStyle?: StyleProp<ViewStyle>;
  noShadow?: boolean;
  /** Room below the content while the keyboard is up, on top of what the keyboard covers. */
  extraHeight?: ForField;
  /** How much further than usual a field is kept away from the keyboard. */
  extraScroll?: ForField;
}

/** Beyond this the content counts as scrolled. */
const REST = 5;

/** Scrolls a page or a card: with a shadow at its top once it has moved, and clear of the keyboard. */
export function AnimatedScrollView({
  children,
  scrollViewRef,
  containerStyle,
  contentContainerStyle,
  shadowStyle,
  noShadow,
  extraHeight = 0,
  extraScroll = 0,
  onScroll,
  ...props
}: AnimatedScrollViewProps) {
  const scrollView = useRef<ScrollViewInstance>(null);
  const offset = useRef(0);
  const room = useKeyboardRoom({ scrollView, offset, extraHeight, extraScroll });
  const [opacity, fade] = useAnimation({ duration: 50 });
  const footer = useContext(FooterContext);

  const handOut = useEffectEvent(() => {
    if (scrollView.current) scrollViewRef?.(scrollView.current);
  });
  useLayoutEffect(() => handOut(), []);

  const follow = (event: NativeSyntheticEvent<NativeScrollEvent>): void => {
    const { y } = event.nativeEvent.contentOffset;
    const isScrolled = y > REST;
    if (isScrolled !== offset.current > REST) void fade(isScrolled ? 1 : 0);
    offset.current = y;
    onScroll?.(event);
  };

  return (
    <View style={[styles.container, containerStyle]} onFocus={room.onFocus}>
      <ScrollView
        ref={scrollView}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        nestedScrollEnabled
        scrollEventThrottle={2}
        {...props}
        contentContainerStyle={footer ? styles.content : contentContainerStyle}
        onScroll={follow}
      >
        {footer ? (
          // What scrolls within the content has no part in the footer.
          <FooterContext value={undefined}>
            <View style={[styles.content, contentContainerStyle]}>{children}</View>
            {footer}
          </FooterContext>
        ) : (
          children
        )}
        {/* Callers spread their content over the height: a last child without height would still take part in that. */}
        {room.height && <Animated.View style={{ height: room.height }} />}
      </ScrollView>
      {!noShadow && <Animated.View style={[styles.shadow, shadowStyle, { opacity }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // As a scroll view has it, or it would grow with its content and never scroll.
  container: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  content: { flexGrow: 1 },
  shadow: {
    position: 'absolute',
    top: -3,
    width: '100%',
    height: 0,
    paddingTop: 3,
    zIndex: 1000,
    backgroundColor: '#fff',
    elevation: 4,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.2,
    pointerEvents: 'none',
  },
});
