import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';

/** Of the logo's box, on every screen that shows it: it must not jump when one takes another's place. */
export const getLogoSize = (media: MediaQuery) => ({
  width: 140,
  height: 140,
  ...media.md({ width: 180, height: 180 }),
});
