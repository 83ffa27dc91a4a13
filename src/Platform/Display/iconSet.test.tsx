/*
 * Checks that an icon recovers from a font that failed to load once.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createIconSet } from './iconSet';
import * as font from './loadFont';

test('an icon whose font could not be loaded is there with the next glyph', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(font, 'loadFont').mockRejectedValueOnce(new Error('Offline')).mockResolvedValue();
  const Icon = createIconSet({ error: 65, success: 66 }, 'icons', 'icons.ttf');
  render(<Icon name="error" />);
  await act(async () => {});
  // The new name makes the icon ask for the font again; the second load succeeds, and code point
  // 66 is drawn as "B".
  screen.rerender(<Icon name="success" />);
  await act(async () => {});
  expect(screen.getByText('B', { includeHiddenElements: true })).toBeTruthy();
});
