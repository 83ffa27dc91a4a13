import { isValidElement, type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { hoverProps } from './Press/hoverProps';
import { PressArea } from './Press/PressArea';

/**
 * What the pages for trying things by hand are made of: title to what a press does. An element that it gives is drawn
 * beside the title, anything else is written out.
 */
export const ActionRows = ({ rows }: { rows: Record<string, () => unknown> }) => (
  <View style={styles.rows}>
    {Object.entries(rows).map(([title, run]) => (
      <Row key={title} title={title} run={run} />
    ))}
  </View>
);

const Row = ({ title, run }: { title: string; run: () => unknown }) => {
  const [answer, setAnswer] = useState<ReactNode>();
  const [hovered, setHovered] = useState(false);
  const press = async () => {
    setAnswer('...');
    try {
      const value = await run();
      setAnswer(isValidElement(value) ? value : (JSON.stringify(value) ?? 'done'));
    } catch (error) {
      setAnswer(String(error));
    }
  };
  return (
    <View style={styles.row}>
      <PressArea role="button" onPress={() => void press()} style={[styles.button, hovered && styles.hovered]}>
        <Text
          {...hoverProps(
            () => setHovered(true),
            () => setHovered(false),
          )}
        >
          {title}
        </Text>
      </PressArea>
      <View role="status" aria-label={title} style={styles.answer}>
        {typeof answer === 'string' ? <Text selectable>{answer}</Text> : answer}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  rows: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  button: { width: 180, minHeight: 44, justifyContent: 'center', paddingHorizontal: 12, backgroundColor: '#e4eeee' },
  hovered: { backgroundColor: '#c4dede' },
  answer: { flex: 1 },
});
