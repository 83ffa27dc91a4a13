import { type PropsWithChildren, useEffect, useRef } from 'react';
import { AccessibilityInfo, View } from 'react-native';

/** Around a text that is seen: each that takes its place is read out, and not the first. */
export function LiveRegion({ text, children }: PropsWithChildren<{ text: string }>) {
  const last = useRef(text);
  useEffect(() => {
    // The browser goes by the role; phones have to be told.
    if (text !== last.current) AccessibilityInfo.announceForAccessibility(text);
    last.current = text;
  }, [text]);
  return <View role="status">{children}</View>;
}
