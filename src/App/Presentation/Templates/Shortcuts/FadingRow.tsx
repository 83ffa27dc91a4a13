import { LinearGradient } from 'expo-linear-gradient';
import { type PropsWithChildren, useRef, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { stringToRgb } from '#/Core/Frame/Theme/colors';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';

interface FadingRowProps {
  contentStyle?: StyleProp<ViewStyle>;
  /** False on pages with a picture, whose ground it can't fade to. */
  canFade: boolean;
}

/** Scrolls sideways, and fades out where more is to come: a word that the edge cuts would look like a fault. */
export function FadingRow({ contentStyle, canFade, children }: PropsWithChildren<FadingRowProps>) {
  const measured = useRef({ width: 0, content: 0, offset: 0 });
  const [hasMore, setHasMore] = useState(false);
  const measure = (change: Partial<typeof measured.current>) => {
    const { width, content, offset } = Object.assign(measured.current, change);
    setHasMore(width > 0 && content - width - offset > 1);
  };
  const ground = stringToRgb(getColorScheme().value.colors.background);
  return (
    <View style={styles.row}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={contentStyle}
        scrollEventThrottle={50}
        onLayout={({ nativeEvent }) => measure({ width: nativeEvent.layout.width })}
        onContentSizeChange={(content) => measure({ content })}
        onScroll={({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.x })}
      >
        {children}
      </ScrollView>
      {canFade && hasMore && ground && (
        <LinearGradient
          colors={[ground.replace(/[^,]+\)$/, ' 0)'), ground]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.fade}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as its content.
  row: { flexGrow: 0, flexShrink: 0 },
  fade: { position: 'absolute', top: 0, right: 0, bottom: 0, width: 48, pointerEvents: 'none' },
});
