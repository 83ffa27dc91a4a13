import { useLayoutEffect, useRef } from 'react';

/**
 * Stands first in a `Modal`, before any field that takes the focus for itself. The dialog has the focus as soon as it
 * opens, and whoever had it before gets it back as soon as it closes: React Native's own way gives it back only when
 * the dialog has faded, by then perhaps from another field, and until then Enter presses its button once more.
 */
export function DialogFocus({ isOpen }: { isOpen: boolean }) {
  const mark = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => {
    if (!isOpen) return undefined;
    const before = document.activeElement;
    const dialog = mark.current!.closest<HTMLElement>('[aria-modal]')!;
    // The element that React Native keeps the focus in.
    const trap = dialog.parentElement!;
    trap.inert = false;
    dialog.tabIndex = -1;
    dialog.style.outline = 'none';
    dialog.focus({ preventScroll: true });
    // React Native looks for the first and last that can have the focus, and would find nothing but this.
    dialog.addEventListener('blur', () => dialog.removeAttribute('tabindex'), { once: true });
    return () => {
      trap.inert = true;
      if (before instanceof HTMLElement) before.focus({ preventScroll: true });
    };
  }, [isOpen]);
  return <span ref={mark} hidden />;
}
