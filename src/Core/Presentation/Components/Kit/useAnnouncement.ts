import { useEffect } from 'react';
import { announce } from '#/Platform/Focus/announce';

/** Reads out each new text. In browsers it needs the role "alert" or "status" as well. */
export function useAnnouncement(text: string | false | undefined): void {
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
}
