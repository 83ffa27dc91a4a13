import type { MediaQuery } from '../../../Core/Frame/Binding/createMediaQuery';
import { getIsLandscape } from '../../../Core/Frame/Theme/screen';

/** What a page leaves free at its sides in windows in which strips have arrows: these stand there. */
export const sideRoom = (media: MediaQuery) =>
  (getIsLandscape().value ? media.lg : media.md)({ paddingLeft: 50, paddingRight: 50 });
