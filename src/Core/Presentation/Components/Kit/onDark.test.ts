import { setColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { updateWindowSize } from '#/Core/Frame/Theme/screen';
import { onDark } from './onDark';

test('the look on dark ground is made once, and anew when the window or the colour scheme has changed', () => {
  const style = jest.fn((_theme, media, _window, { light }) => ({ text: { light, ...media.md({ isWide: true }) } }));
  const getDarkStyle = onDark(style);
  updateWindowSize({ width: 400, height: 800 });
  expect(getDarkStyle()).toEqual({ text: { light: true } });
  expect(getDarkStyle()).toBe(getDarkStyle());
  updateWindowSize({ width: 800, height: 400 });
  expect(getDarkStyle()).toEqual({ text: { light: true, isWide: true } });
  setColorScheme({ scheme: 'dark' });
  getDarkStyle();
  expect(style).toHaveBeenCalledTimes(3);
});
