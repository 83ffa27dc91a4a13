/*
 * Checks when an element counts as on screen, using fake elements that report a given place and
 * Jest's fake timers. Besides the callbacks, the tests count timers and measurements, since all
 * waiting elements share one timer that must end with the last of them.
 */
import { Dimensions } from 'react-native';
import { whenOnScreen } from './whenOnScreen';

type Place = [x?: number, y?: number, width?: number, height?: number];

/**
 * `place` is read anew at each measurement, so a test moves the element by changing the array.
 */
const element = (place: Place) => {
  const measureInWindow = jest.fn((tell: (...place: any[]) => void) => tell(...place));
  return { place, measureInWindow };
};

// Jest's own set-up leaves some.
beforeEach(() => jest.clearAllTimers());

const { width, height } = Dimensions.get('window');

// Touching an edge is not enough: at y = -50 with a height of 50 the element ends at 0, still
// outside.
test.each<[name: string, place: Place, isOnScreen: boolean]>([
  ['a corner in the window', [width - 1, height - 1, 50, 50], true],
  ['right below the window', [0, height, 50, 50], false],
  ['right above it', [0, -50, 50, 50], false],
  ['on the next page to the right', [width, 0, 50, 50], false],
  ['on the last page to the left', [-50, 0, 50, 50], false],
  ['without a measure', [], true],
])('%s', (_, place, isOnScreen) => {
  const onScreen = jest.fn();
  const end = whenOnScreen(element(place), onScreen);
  expect(onScreen).toHaveBeenCalledTimes(isOnScreen ? 1 : 0);
  end();
  expect(jest.getTimerCount()).toBe(0);
});

test('all that wait are measured ten times a second, and nothing runs on after the last', () => {
  const [first, second] = [element([0, height, 50, 50]), element([0, 2 * height, 50, 50])];
  const [firstSeen, secondSeen] = [jest.fn(), jest.fn()];
  whenOnScreen(first, firstSeen);
  const end = whenOnScreen(second, secondSeen);
  expect(jest.getTimerCount()).toBe(1);
  jest.advanceTimersByTime(200);
  // Once at the start, then after 100 and 200 milliseconds.
  expect(first.measureInWindow).toHaveBeenCalledTimes(3);

  first.place[1] = height - 10;
  jest.advanceTimersByTime(300);
  expect(firstSeen).toHaveBeenCalledTimes(1);
  // Seen at 300 milliseconds and measured no more, while the second goes on to 500: one and five
  // make six.
  expect(first.measureInWindow).toHaveBeenCalledTimes(4);
  expect(second.measureInWindow).toHaveBeenCalledTimes(6);

  end();
  expect(jest.getTimerCount()).toBe(0);
  expect(secondSeen).not.toHaveBeenCalled();
});
