import type { ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import { whereArrowsAre } from '#/Core/Presentation/Components/Scrolling/createSectionView';

/** What a page leaves free at its sides for the arrows of its strips. */
export const sideRoom = (media: MediaQuery) => whereArrowsAre(media)({ paddingLeft: 50, paddingRight: 50 });

/** Around what fills a page, so that it begins where the sections of other pages and the titles above them do. */
export const getPageRoom = (media: MediaQuery): ViewStyle => ({ paddingTop: 0, paddingBottom: 0, ...sideRoom(media) });
