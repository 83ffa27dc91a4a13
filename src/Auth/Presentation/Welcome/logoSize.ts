import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import { isLow, type Size } from '#/Core/Frame/Theme/screen';

/** The size of the logo's box, the same on every screen: the logo must not jump when one takes another's place. */
export const getLogoSize = (media: MediaQuery, window: Size) => ({
  width: 140,
  height: 140,
  ...media.md({ width: 180, height: 180 }),
  // The ways into the application have to be seen below it.
  ...(isLow(window) && { width: 80, height: 80 }),
});
