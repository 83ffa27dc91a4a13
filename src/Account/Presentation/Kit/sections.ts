import type { ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import { LINE } from '#/Core/Frame/Theme/shapes';

/** How the account's cards are divided: by thin rules, the last section without one. */
export const sections = {
  cardBody: { paddingVertical: 0 } as ViewStyle,
  // A studio's own `padding` replaces the one for all sides, and would lose against one for some.
  section: { padding: 22, paddingHorizontal: 0, borderBottomWidth: 1, borderBottomColor: LINE } as ViewStyle,
  lastSection: { borderBottomWidth: 0 } as ViewStyle,
};

/** Of forms: two fields stand beside each other where there is room, else one above the other. */
export const getFormStyle = (media: MediaQuery) => ({
  /** Around all fields. */
  inputContainer: {} as ViewStyle,
  /** Around each field. */
  inputPadding: {} as ViewStyle,
  inputs: { gap: 8, ...media.md({ flexDirection: 'row' }) } as ViewStyle,
  halfInput: { ...media.md({ flexGrow: 1, flexShrink: 1, flexBasis: 0 }) } as ViewStyle,
  /** Around the button. */
  sectionActions: { alignItems: 'flex-start' } as ViewStyle,
});

export type FormStyle = ReturnType<typeof getFormStyle>;
