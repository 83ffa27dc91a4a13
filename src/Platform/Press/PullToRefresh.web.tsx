/*
 * Wraps a scroll view in a box on which `followPull` listens: the share of the pull, from 0 to 1,
 * becomes state that places and fades the spinner, and a full pull calls `onRefresh` unless
 * `refreshing` is already set.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View, type ViewInstance } from 'react-native';
import { followPull } from './followPull.web';

/** Goes to the `refreshControl` of a scroll view, which hands itself over as the child. */
export function PullToRefresh(props: RefreshControlProps) {
  const { refreshing, onRefresh, enabled = true, tintColor, progressViewOffset = 0, style, children } = props;
  const { progressBackgroundColor: backgroundColor = '#fff' } = props;
  const box = useRef<ViewInstance>(null);
  const [pulled, setPulled] = useState(0);
  // The pull listeners stay on over many renders. Through this ref they read the newest props, and
  // a new `onRefresh` does not break off a pull.
  const latest = useRef({ refreshing, onRefresh });
  useEffect(() => {
    latest.current = { refreshing, onRefresh };
  });

  useEffect(() => {
    if (!enabled) return undefined;
    return followPull(box.current as unknown as HTMLElement, setPulled, () => {
      if (!latest.current.refreshing) void latest.current.onRefresh?.();
    });
  }, [enabled]);

  // Half a pull gives 0.5: the spinner stands 8 below the offset, at half opacity.
  const shown = refreshing ? 1 : pulled;
  return (
    <View ref={box} style={style}>
      {children}
      {shown > 0 && (
        <View style={[styles.spinner, { top: progressViewOffset + 16 * shown, opacity: shown, backgroundColor }]}>
          <ActivityIndicator color={tintColor ?? undefined} animating={refreshing} hidesWhenStopped={false} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: {
    position: 'absolute',
    alignSelf: 'center',
    padding: 8,
    borderRadius: 20,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.25)',
    pointerEvents: 'none',
  },
});
