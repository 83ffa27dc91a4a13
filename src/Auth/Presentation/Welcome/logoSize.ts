import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import { isLow } from '#/Core/Frame/Theme/screen';

/** The size of the logo's box, the same on every screen: the logo must not jump when one takes another's place. */
export const getLogoSize = (media: MediaQuery) => ({
  width: 140,
  height: 140,
  ...media.md({ width: 180, height: 180 }),
  // The ways into the application have to be seen below it.
  ...(isLow() && { width: 80, height: 80 }),
});
