import { getIsLandscape, getScreenOffset, isLow, updateOffset, updateWindowSize } from './screen';

test('the orientation follows the window, not the keyboard', () => {
  const seen: boolean[] = [];
  const handle = getIsLandscape().subscribe((isLandscape) => seen.push(isLandscape));
  updateWindowSize({ width: 375, height: 553 });
  updateWindowSize({ width: 375, height: 293 });
  updateWindowSize({ width: 667, height: 331 });
  updateWindowSize({ width: 375, height: 553 });
  handle.unsubscribe();
  expect(seen).toEqual([false, true, false]);
});

test('a window is as low as it is without the keyboard, also when that was up while the phone was turned', () => {
  const sizes = [
    [390, 844],
    [390, 400],
    [844, 390],
    [844, 150],
    [390, 400],
    [390, 844],
  ] as const;
  const seen = sizes.map(([width, height]) => {
    updateWindowSize({ width, height });
    return isLow();
  });
  expect(seen).toEqual([false, false, true, true, true, false]);
});

test('a window on a desk may change its height alone', () => {
  const screen = { width: 1920, height: 1080 };
  const heights = [1000, 700, 1000];
  const seen = heights.map((height) => {
    updateWindowSize({ width: 800, height }, screen);
    return getIsLandscape().value;
  });
  expect(seen).toEqual([false, true, false]);
});

test('offsets that are reported again are not published', () => {
  const notch = { top: 44, bottom: 34, left: 0, right: 0 };
  const observer = jest.fn();
  const handle = getScreenOffset().subscribe(observer);
  updateOffset(notch);
  updateOffset({ ...notch });
  handle.unsubscribe();
  expect(observer.mock.calls).toEqual([[{ top: 0, bottom: 0, left: 0, right: 0 }], [notch]]);
});
