import { Component, type ReactNode } from 'react';
import {
  Animated,
  type ColorValue,
  Easing,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  PanResponder,
  type PanResponderGestureState,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { ease, run } from '#/Core/Frame/motion';
import type { Size } from '#/Core/Frame/Theme/screen';
import { sliderProps } from '#/Platform/Press/sliderProps';
import { kitView } from '../Kit/kitView';
import { progressProps } from '../Progress/progressProps';
import { getSliderStyle } from './sliderStyle';

interface SliderProps {
  /** Another one moves the thumb, except while it is dragged. */
  value: number;
  /** At the left end; 0 when absent. */
  startValue?: number;
  /** At the right end; 1 when absent. */
  endValue?: number;
  disabled?: boolean;
  /** The thumb has been taken. */
  onFocus?: () => void;
  /** It has been let go, or something else has taken the gesture over. */
  onBlur?: () => void;
  /** Gets what was chosen once the thumb is let go; nothing is told while it moves. */
  onChange?: (value: number) => void;
  progressColor?: ColorValue;
  trackColor?: ColorValue;
  thumbColor?: ColorValue;
  containerStyle?: StyleProp<ViewStyle>;
  'aria-label'?: string;
}

interface SliderState {
  containerSize: Size;
  thumbSize: Size;
  /** The last `value` that was seen. */
  lastValue: number;
  /** What assistive technology is told: where the thumb came to rest. */
  settledValue: number;
}

/** The least that a finger hits. */
const TOUCH_SIZE = 40;
/** The part of the range by which keys and screen readers move the slider. */
const STEP = 1 / 20;

const none: Size = { width: 0, height: 0 };

class Slider extends Component<SliderProps & BoundProps<typeof getSliderStyle>, SliderState> {
  static getDerivedStateFromProps(
    { value }: Record<string, any>,
    { lastValue }: SliderState,
  ): Partial<SliderState> | null {
    return value === lastValue ? null : { lastValue: value, settledValue: value };
  }

  state: SliderState = {
    containerSize: none,
    thumbSize: none,
    lastValue: this.props.value,
    settledValue: this.props.value,
  };

  /** The thumb follows it without a drawing. */
  private readonly position = new Animated.Value(this.props.value);
  /** Where the position stands or is on its way to. */
  private current = this.props.value;
  /** The thumb's offset when the drag began. */
  private previousLeft = 0;
  private isFocused = false;

  override componentDidUpdate(_: SliderProps, { lastValue }: SliderState): void {
    if (lastValue !== this.state.lastValue && !this.isFocused) this.moveTo(this.state.lastValue);
  }

  private moveTo(value: number): void {
    this.current = value;
    void run(this.position, value, { duration: 150, easing: Easing.inOut(ease) });
  }

  private jumpTo(value: number): void {
    this.current = value;
    this.position.setValue(value);
  }

  /** A film whose length is not known yet has no range: its end is its start. */
  private getRange(): [start: number, end: number] {
    const { startValue = 0, endValue = 1 } = this.props;
    return [startValue, endValue > startValue ? endValue : startValue];
  }

  private clamp(value: number): number {
    const [start, end] = this.getRange();
    return Math.min(end, Math.max(start, value));
  }

  private getTravel(): number {
    const { containerSize, thumbSize } = this.state;
    return Math.max(0, containerSize.width - thumbSize.width);
  }

  private _getThumbLeft(value: number): number {
    const [start, end] = this.getRange();
    return end > start ? ((value - start) / (end - start)) * this.getTravel() : 0;
  }

  /** The value at a distance from where the drag began. */
  private _getValue(distance: number): number {
    const [start, end] = this.getRange();
    const part = (this.previousLeft + distance) / (this.getTravel() || 1);
    return this.clamp(start + part * (end - start));
  }

  private _getTouchOverflowSize(): Size {
    const { containerSize, thumbSize } = this.state;
    return {
      width: Math.max(0, TOUCH_SIZE - thumbSize.width),
      height: Math.max(0, TOUCH_SIZE - containerSize.height),
    };
  }

  private _measureContainer = ({ nativeEvent }: LayoutChangeEvent): void =>
    this.setState({ containerSize: nativeEvent.layout });

  private _measureThumb = ({ nativeEvent }: LayoutChangeEvent): void =>
    this.setState({ thumbSize: nativeEvent.layout });

  /** Brings the middle of the thumb under the finger. */
  private grant = ({ nativeEvent }: GestureResponderEvent): void => {
    this.isFocused = true;
    this.previousLeft = 0;
    const beforeThumb = (this._getTouchOverflowSize().width + this.state.thumbSize.width) / 2;
    this.jumpTo(this._getValue(nativeEvent.locationX - beforeThumb));
    this.previousLeft = this._getThumbLeft(this.current);
    this.props.onFocus?.();
  };

  private drag = (_: GestureResponderEvent, { dx }: PanResponderGestureState): void => {
    if (!this.props.disabled) this.jumpTo(this._getValue(dx));
  };

  private release = (event: GestureResponderEvent, gesture: PanResponderGestureState): void => {
    if (this.props.disabled) return this.giveUp();
    this.drag(event, gesture);
    this.isFocused = false;
    this.props.onBlur?.();
    this.choose();
  };

  /** Something else has taken the gesture over, a page that scrolls for instance. */
  private giveUp = (): void => {
    this.isFocused = false;
    this.moveTo(this.props.value);
    this.props.onBlur?.();
  };

  private choose(): void {
    this.setState({ settledValue: this.current });
    this.props.onChange?.(this.current);
  }

  private step = (direction: 1 | -1): void => {
    if (this.props.disabled || this.isFocused) return;
    const [start, end] = this.getRange();
    this.moveTo(this.clamp(this.current + direction * STEP * (end - start)));
    this.choose();
  };

  private readonly responder = PanResponder.create({
    onStartShouldSetPanResponder: () => !this.props.disabled,
    onPanResponderGrant: this.grant,
    onPanResponderMove: this.drag,
    onPanResponderRelease: this.release,
    onPanResponderTerminate: this.giveUp,
  });

  override render(): ReactNode {
    const { style, disabled, trackColor, progressColor, thumbColor } = this.props;
    const [start, end] = this.getRange();
    const { width: thumbWidth } = this.state.thumbSize;
    const travel = end > start ? this.getTravel() : 0;
    const from = (left: number) =>
      this.position.interpolate({ inputRange: [start, end], outputRange: [left, left + travel] });
    const overflow = this._getTouchOverflowSize();
    // The thumb would stand at the left end for a moment.
    const unmeasured = !this.getTravel() && { opacity: 0 };
    return (
      <View style={[style.container, this.props.containerStyle]} onLayout={this._measureContainer}>
        <View renderToHardwareTextureAndroid style={[style.track, !!trackColor && { backgroundColor: trackColor }]} />
        <Animated.View
          renderToHardwareTextureAndroid
          style={[
            style.progress,
            !!progressColor && { backgroundColor: progressColor },
            { width: from(thumbWidth / 2) },
            unmeasured,
          ]}
        />
        <Animated.View
          renderToHardwareTextureAndroid
          style={[
            style.thumb,
            !!thumbColor && { backgroundColor: thumbColor },
            { transform: [{ translateX: from(0) }] },
            unmeasured,
          ]}
          onLayout={this._measureThumb}
        />
        <View
          {...sliderProps(this.step)}
          {...progressProps(this.state.settledValue, start, end)}
          {...this.responder.panHandlers}
          aria-label={this.props['aria-label']}
          aria-disabled={disabled}
          style={[
            style.overlay,
            styles.touched,
            { marginHorizontal: -overflow.width / 2, marginVertical: -overflow.height / 2 },
          ]}
        />
      </View>
    );
  }
}

/** A thumb on a line, which picks a value between two ends. */
export const SliderView = kitView(Configuration.ComponentNames.slider, getSliderStyle)(Slider);

const styles = StyleSheet.create({
  // Both for the browser, where a drag would otherwise select texts or scroll the page. Up and down it may be scrolled.
  touched: { userSelect: 'none', touchAction: 'pan-y' } as ViewStyle,
});
