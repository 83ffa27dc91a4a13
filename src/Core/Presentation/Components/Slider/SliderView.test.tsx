import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { SliderView } from './SliderView';

type Props = ComponentProps<typeof SliderView>;

const slider = () => screen.getByRole('slider');

/** Lays it out 220 wide with a thumb of 20, so that the thumb travels 200. */
function measure(): void {
  const layout = (width: number) => ({ nativeEvent: { layout: { width, height: 40 } } });
  const [container, thumb] = screen.root.findAll(({ type, props }) => typeof type === 'string' && props.onLayout);
  fireEvent(container!, 'layout', layout(220));
  fireEvent(thumb!, 'layout', layout(20));
}

let time = 0;

/** What a finger does that comes from one place of the slider to another, both counted from its left end. */
function touch(name: 'Grant' | 'Move' | 'Release' | 'Terminate', to: number, from = to): void {
  time++;
  const finger = {
    touchActive: true,
    currentTimeStamp: time,
    currentPageX: to,
    currentPageY: 0,
    previousPageX: from,
    previousPageY: 0,
  };
  const event = {
    // The area that can be touched begins before the slider.
    nativeEvent: { locationX: to + 10 },
    touchHistory: {
      touchBank: [finger],
      numberActiveTouches: 1,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: time,
    },
  };
  // The library's own way leaves out a view that would not begin a gesture any more.
  act(() => void slider().props[`onResponder${name}`](event));
}

const step = (actionName: 'increment' | 'decrement') =>
  fireEvent(slider(), 'accessibilityAction', { nativeEvent: { actionName } });

test.each<[Partial<Props>, from: number, to: number, chosen: number]>([
  [{}, 110, 110, 0.5],
  [{}, 10, 160, 0.75],
  [{ startValue: 0.1, endValue: 0.3 }, 110, 900, 0.3],
  [{ startValue: 0.1, endValue: 0.3 }, 110, -900, 0.1],
  [{ value: 5, startValue: 5, endValue: 5 }, 110, 200, 5],
  [{ value: 0, endValue: Number.NaN }, 110, 200, 0],
])('with %j a drag from %d to %d chooses %d', (props, from, to, chosen) => {
  const told: unknown[] = [];
  render(
    <SliderView
      value={0.2}
      {...props}
      onFocus={() => told.push('focus')}
      onBlur={() => told.push('blur')}
      onChange={(value) => told.push(value)}
    />,
  );
  measure();
  touch('Grant', from);
  touch('Move', to, from);
  expect(told).toEqual(['focus']);
  touch('Release', to);
  expect(told).toEqual(['focus', 'blur', chosen]);
});

test.each([
  ['taken over', 'Terminate', {}],
  ['let go after it was disabled', 'Release', { disabled: true }],
] as const)('a drag that is %s chooses nothing, and the slider follows its value again', (_, end, change) => {
  const [onBlur, onChange] = [jest.fn(), jest.fn()];
  const draw = (props: Partial<Props>) => <SliderView value={0.2} onBlur={onBlur} onChange={onChange} {...props} />;
  const { rerender } = render(draw({}));
  measure();
  touch('Grant', 110);
  rerender(draw({ value: 0.3, ...change }));
  touch(end, 150);
  expect(onBlur).toHaveBeenCalledTimes(1);
  expect(onChange).not.toHaveBeenCalled();
  rerender(draw({ value: 0.3 }));
  step('increment');
  expect(onChange).toHaveBeenLastCalledWith(0.35);
  rerender(draw({ value: 1 }));
  act(() => jest.advanceTimersByTime(200));
  step('decrement');
  expect(onChange).toHaveBeenLastCalledWith(0.95);
});
