import { type PropsWithChildren, useEffect, useRef } from 'react';
import { AccessibilityInfo, View } from 'react-native';

/** Around a text that is seen: whatever takes its place is read out, and not what it begins with. */
export function LiveRegion({ text, children }: PropsWithChildren<{ text: string }>) {
  const last = useRef(text);
  useEffect(() => {
    // The browser goes by the role; phones have to be told.
    if (text !== last.current) AccessibilityInfo.announceForAccessibility(text);
    last.current = text;
  }, [text]);
  return <View role="status">{children}</View>;
}
