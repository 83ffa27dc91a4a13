import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { ModalView } from '#/Core/Presentation/Components/Overlays/ModalView';

interface Props {
  /** What the option is called. */
  'aria-label': string;
  visible: boolean;
  /** Keeps its place while the rest scrolls. */
  footer: ReactNode;
  style?: { modal: ViewStyle; modal_body: ViewStyle; modal_footer: ViewStyle };
}

/** What the studio tells of one of its options, on a card over the window. */
export const DetailsModalView = ({ footer, style, children, ...modal }: PropsWithChildren<Props>) => (
  <ModalView {...modal} cardStyle={[styles.card, style?.modal]} cardBodyStyle={styles.body}>
    <ScrollView nestedScrollEnabled style={[styles.content, style?.modal_body]}>
      {children}
    </ScrollView>
    <View style={[styles.footer, style?.modal_footer]}>{footer}</View>
  </ModalView>
);

const styles = StyleSheet.create({
  card: { width: '100%', maxWidth: 400 },
  body: { gap: 20 },
  content: { flexGrow: 0, maxHeight: 400 },
  footer: { gap: 4 },
});
