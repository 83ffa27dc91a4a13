import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

/** The browser reads out what has the role "alert" or "status"; phones have to be told. */
export function useAnnouncement(text: string | false | undefined): void {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}
