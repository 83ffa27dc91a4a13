import { Component, type Key, type ReactNode } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ease, run } from '#/Core/Frame/motion';

export interface AnimatedListProps<T extends object> {
  values: readonly T[];
  /** The field that tells the items apart. */
  keyName: keyof T;
  render: (item: T) => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  elementStyle?: StyleProp<ViewStyle>;
  /** May refuse new records of the same items. */
  shouldComponentUpdate?: (shown: readonly T[], next: readonly T[]) => boolean;
}

/** From 0, where an item is small and below its place, to 1. */
interface Place {
  value: Animated.Value;
  target: number;
  /** Completes when the item has arrived, or was sent elsewhere. */
  arrival: Promise<unknown>;
}

/**
 * A row whose items rise into place, after those that have to leave are gone. It takes over its `values` in the frame
 * after they were given, whatever moves by then: an item may come back or be replaced while it leaves.
 */
export class AnimatedList<T extends object> extends Component<AnimatedListProps<T>, object> {
  override state = {};
  private shown: readonly T[] = [];
  private readonly places = new Map<unknown, Place>();
  private timer: ReturnType<typeof setTimeout> | undefined;
  private frame: number | undefined;

  override componentDidMount(): void {
    this.schedule();
  }

  /** The list draws only when it has gone through its items. A change of its properties leads to that. */
  override shouldComponentUpdate(next: AnimatedListProps<T>, state: object): boolean {
    if (next !== this.props) this.schedule();
    return state !== this.state;
  }

  override componentWillUnmount(): void {
    clearTimeout(this.timer);
    if (this.frame !== undefined) cancelAnimationFrame(this.frame);
    this.timer = this.frame = undefined;
    for (const { value } of this.places.values()) value.stopAnimation();
    this.places.clear();
  }

  private schedule(): void {
    if (this.timer !== undefined) return;
    this.timer = setTimeout(() => {
      this.frame = requestAnimationFrame(() => {
        this.timer = this.frame = undefined;
        this.pass();
      });
    });
  }

  private pass(hasChanged = false): void {
    const { values, keyName, shouldComponentUpdate: accepts } = this.props;
    const wanted = new Map(values.map((item) => [item[keyName] as unknown, item]));
    const leaving = this.shown.map((item) => item[keyName] as unknown).filter((key) => !wanted.has(key));
    if (leaving.length > 0) {
      void this.remove(leaving);
      // Those that stay show what is new about them. Others have to wait until there is room.
      this.show(this.shown.map((item) => wanted.get(item[keyName]) ?? item));
    } else if (hasChanged || wanted.size !== this.shown.length || !accepts || accepts(this.shown, values)) {
      this.show([...values]);
    }
    for (const item of this.shown) if (wanted.has(item[keyName])) void this.move(item[keyName], 1);
  }

  private show(items: readonly T[]): void {
    this.shown = items;
    this.setState({});
  }

  private async remove(keys: unknown[]): Promise<void> {
    const arrivals = keys.map((key) => this.move(key, 0));
    await Promise.all(arrivals);
    // Without those that were called back meanwhile; none when the list itself has gone.
    const gone = new Set(keys.filter((key, index) => this.places.get(key)?.arrival === arrivals[index]));
    if (gone.size === 0) return;
    for (const key of gone) this.places.delete(key);
    this.shown = this.shown.filter((item) => !gone.has(item[this.props.keyName]));
    this.pass(true);
  }

  /** Starts nothing when the item is there already, or on its way. */
  private move(key: unknown, target: number): Promise<unknown> {
    const place = this.getPlace(key);
    if (place.target !== target) {
      place.target = target;
      const easing = target ? Easing.out(ease) : Easing.in(ease);
      place.arrival = run(place.value, target, { easing });
    }
    return place.arrival;
  }

  private getPlace(key: unknown): Place {
    let place = this.places.get(key);
    if (!place) {
      place = { value: new Animated.Value(0), target: 0, arrival: Promise.resolve() };
      this.places.set(key, place);
    }
    return place;
  }

  override render(): ReactNode {
    const { keyName, render, containerStyle, elementStyle } = this.props;
    return (
      <View style={[styles.container, containerStyle]}>
        {this.shown.map((item) => {
          const { value } = this.getPlace(item[keyName]);
          const translateY = value.interpolate({ inputRange: [0, 1], outputRange: [150, 0] });
          return (
            <Animated.View
              key={item[keyName] as Key}
              style={[elementStyle, { opacity: value, transform: [{ translateY }, { scale: value }] }]}
            >
              {render(item)}
            </Animated.View>
          );
        })}
      </View>
    );
  }
}

const styles = StyleSheet.create({ container: { flexDirection: 'row', alignItems: 'center', width: '100%' } });
