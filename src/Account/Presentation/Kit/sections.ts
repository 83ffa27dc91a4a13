import type { ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import { LINE } from '#/Core/Frame/Theme/shapes';

/** How the account's cards are divided: by thin rules, the last section without one. */
export const sections = {
  cardBody: { paddingVertical: 0 } as ViewStyle,
  section: { paddingVertical: 22, borderBottomWidth: 1, borderBottomColor: LINE } as ViewStyle,
  lastSection: { borderBottomWidth: 0 } as ViewStyle,
};

/** Two fields beside each other where there is room, else one above the other. */
export const getPair = (media: MediaQuery) => ({
  inputs: { gap: 8, ...media.md({ flexDirection: 'row' }) } as ViewStyle,
  halfInput: { ...media.md({ flexGrow: 1, flexShrink: 1, flexBasis: 0 }) } as ViewStyle,
});
