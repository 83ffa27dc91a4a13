import type { ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import { FIELD_LINE } from '#/Core/Frame/Theme/shapes';

/** The widest that a page gets. */
export const getPageWidth = (media: MediaQuery): ViewStyle => ({
  ...media.lg({ width: '100%', maxWidth: 960, alignSelf: 'center' }),
});

/** The style of the bar with the buttons, below everything else. */
export const getFooterStyle = (media: MediaQuery): ViewStyle => ({
  ...getPageWidth(media),
  flexDirection: 'row',
  justifyContent: 'space-between',
  gap: 12,
  paddingTop: 10,
  paddingHorizontal: 20,
  borderTopWidth: 1,
  borderTopColor: FIELD_LINE,
});
