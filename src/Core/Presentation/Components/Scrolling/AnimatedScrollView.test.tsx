import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, DeviceEventEmitter, StyleSheet, TextInput, type ScrollViewInstance } from 'react-native';
import { focusedRef } from '../Fields/focusedRef';
import { AnimatedScrollView, type AnimatedScrollViewProps } from './AnimatedScrollView';

test('a shadow appears once the content has moved by more than 5', () => {
  const timing = jest.spyOn(Animated, 'timing');
  const onScroll = jest.fn();
  render(<AnimatedScrollView testID="scroll" onScroll={onScroll} />);
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.getByTestId('scroll'), { nativeEvent: { contentOffset: { y } } });
  const moves = [5, 6, 80, 0].map((y) => {
    timing.mockClear();
    scrollTo(y);
    return timing.mock.calls.map(([, { toValue }]) => toValue);
  });
  expect(moves).toEqual([[], [1], [], [0]]);
  expect(onScroll).toHaveBeenCalledTimes(4);
});

describe('while the keyboard is up', () => {
  const makeElement = (top: number, bottom: number) => ({ getBoundingClientRect: () => ({ top, bottom }) });
  const inside = makeElement(500, 548);
  const outside = makeElement(0, 48);
  const scrollTo = jest.fn();
  beforeEach(() => scrollTo.mockClear());

  const wait = () => act(() => jest.advanceTimersByTimeAsync(120));
  const draw = (props: AnimatedScrollViewProps) => {
    const element = { ...makeElement(100, 800), contains: (field: unknown) => field === inside };
    const replace = (view: ScrollViewInstance) => Object.assign(view, { getNativeScrollRef: () => element, scrollTo });
    render(<AnimatedScrollView testID="scroll" scrollViewRef={replace} {...props} />);
  };
  const show = async (field: object | null, height = 300) => {
    jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field as never);
    act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 800 - height, height } }));
    await wait();
  };
  const hide = async () => {
    act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
    await wait();
  };
  const getRoom = (): unknown => {
    const [room] = screen.getByTestId('scroll').findAll(({ type, props }) => {
      return typeof type === 'string' && StyleSheet.flatten(props.style)?.height !== undefined;
    });
    return room && StyleSheet.flatten(room.props.style).height;
  };

  test('the content gets the room that is covered and what its owner adds, once for each field', async () => {
    const extraHeight = jest.fn(() => 200);
    focusedRef.current = { props: { label: 'Iban' } };
    draw({ extraHeight });
    await show(outside);
    expect(getRoom()).toBeUndefined();

    await show(inside);
    expect(getRoom()).toBe(500);
    expect(extraHeight.mock.calls).toEqual([[{ props: { label: 'Iban' } }]]);
    await show(inside, 400);
    expect(getRoom()).toBe(500);

    await hide();
    expect(getRoom()).toBeUndefined();
    await show(inside, 400);
    expect(getRoom()).toBe(600);
  });

  test('the field is scrolled clear of it, from where the content stands', async () => {
    draw({ extraScroll: 20 });
    fireEvent.scroll(screen.getByTestId('scroll'), { nativeEvent: { contentOffset: { y: 50 } } });
    await show(inside);
    expect(scrollTo).toHaveBeenCalledWith({ y: 188 });
  });

  test('the next field is scrolled clear too, though the keyboard that stays up is not reported again', async () => {
    draw({ containerStyle: { margin: 1 } });
    await show(outside);
    jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(inside as never);
    fireEvent(screen.getByTestId('scroll').parent!, 'focus');
    await wait();
    expect(getRoom()).toBe(300);
    expect(scrollTo).toHaveBeenCalled();
  });

  test('nothing listens once the view has gone', async () => {
    const before = DeviceEventEmitter.listenerCount('keyboardDidShow');
    draw({});
    expect(DeviceEventEmitter.listenerCount('keyboardDidShow')).toBe(before + 1);
    screen.unmount();
    expect(DeviceEventEmitter.listenerCount('keyboardDidShow')).toBe(before);
  });
});
