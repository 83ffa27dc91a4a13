import type { MediaQuery } from '../../../Core/Frame/Binding/createMediaQuery';
import { whereArrowsAre } from '../../../Core/Presentation/Components/Scrolling/createSectionView';

/** What a page leaves free at its sides for the arrows of its strips. */
export const sideRoom = (media: MediaQuery) => whereArrowsAre(media)({ paddingLeft: 50, paddingRight: 50 });
