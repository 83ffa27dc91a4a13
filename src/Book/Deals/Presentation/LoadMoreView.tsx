/*
 * Draws the button at the end of a list: a plus and an underlined text. The state of waiting comes
 * from outside and changes just the looks and the busy mark; a press is passed on either way.
 */
import { StyleSheet, View } from 'react-native';
import { AnimatedTextView } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { PressArea } from '#/Platform/Press/PressArea';

interface Props {
  loading: boolean;
  /**
   * Also what names the button for a screen reader, since the plus is hidden from it.
   */
  text?: string;
  onPress: () => void;
}

/** Asks for more of a list. The plus is gone until it comes. */
export const LoadMoreView = ({ loading, text, onPress }: Props) => (
  <PressArea role="button" aria-busy={loading} style={styles.container} onPress={onPress}>
    <View aria-hidden style={styles.icon}>
      {!loading && (
        <AnimatedTextView fontWeight="bold" textStyle={styles.text}>
          +
        </AnimatedTextView>
      )}
    </View>
    <AnimatedTextView fontWeight="bold" underline textStyle={styles.text}>
      {text}
    </AnimatedTextView>
  </PressArea>
);

/**
 * The icon's box has its own size, so the text does not shift when the plus goes.
 */
const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    minHeight: 44,
    minWidth: 44,
    paddingHorizontal: 10,
  },
  icon: { width: 20, minHeight: 20, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 15, lineHeight: 20 },
});
