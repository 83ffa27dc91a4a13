import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ModalView } from '#/Core/Presentation/Components/Overlays/ModalView';

interface Props {
  /** What the option is called. */
  'aria-label': string;
  visible: boolean;
  /** Keeps its place while the rest scrolls. */
  footer: ReactNode;
}

/** What the studio tells of one of its options, on a card over the window. */
export const DetailsModalView = ({ footer, children, ...modal }: PropsWithChildren<Props>) => (
  <ModalView {...modal} cardStyle={styles.card} cardBodyStyle={styles.body}>
    <ScrollView nestedScrollEnabled style={styles.content}>
      {children}
    </ScrollView>
    <View style={styles.footer}>{footer}</View>
  </ModalView>
);

const styles = StyleSheet.create({
  card: { width: '100%', maxWidth: 400 },
  body: { gap: 20 },
  content: { flexGrow: 0, maxHeight: 400 },
  footer: { gap: 4 },
});
