import { type PropsWithChildren, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

/** How high the thumb is, in percent of the track. */
const THUMB_HEIGHT = 40;

/** Scrolls a text within its card, also where the page around it scrolls, and always shows how far it has come. */
export function NiceScrollView({ children }: PropsWithChildren) {
  const [contentHeight, setContentHeight] = useState(0);
  const [height, setHeight] = useState(0);
  const [offset, setOffset] = useState(0);
  const room = contentHeight - height;
  const top = room > 0 ? Math.round((offset / room) * (100 - THUMB_HEIGHT)) : 0;
  return (
    <View style={styles.container}>
      <ScrollView
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={styles.scrollContainer}
        onContentSizeChange={(_width, next) => setContentHeight(next)}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        onScroll={({ nativeEvent }) => setOffset(nativeEvent.contentOffset.y)}
      >
        {children}
      </ScrollView>
      {/* Keeps its width while it is not needed: the text would otherwise break anew, and might then need it. */}
      <View aria-hidden style={[styles.scrollTrack, room <= 0 && styles.noTrack]}>
        <View style={[styles.scrollThumb, { top: `${top}%` }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', flexGrow: 1, flexShrink: 1 },
  scrollContainer: { paddingRight: 10 },
  scrollTrack: { width: 6, borderRadius: 8, overflow: 'hidden', backgroundColor: '#dbe2eb' },
  noTrack: { height: 0 },
  scrollThumb: {
    position: 'absolute',
    width: 6,
    height: `${THUMB_HEIGHT}%`,
    borderRadius: 8,
    backgroundColor: '#1155CC',
  },
});
