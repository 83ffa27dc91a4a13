import { useId, useLayoutEffect, useRef } from 'react';
import { focusOn, getPlace, giveFocusBack } from './coverBelow.web';
import { getStops } from './getStops.web';

/**
 * Where React Native draws each open dialog, the newest last. Around the dialog lie elements that the Tab key reaches
 * until it has faded in.
 */
const open: HTMLElement[] = [];

/** A dialog that has got no name of its own bears that of its first heading. */
function nameByHeading(dialog: HTMLElement, id: string): void {
  const heading = dialog.querySelector('[role=heading]');
  if (!heading || dialog.ariaLabel) return;
  heading.id ||= id;
  dialog.setAttribute('aria-labelledby', heading.id);
}

/** React Native hands the focus on when a dialog has faded in. Until then the dialog below would take it back. */
function keepFocusInNewest(): void {
  for (const layer of open) layer.inert = layer !== open.at(-1);
}

/** The Tab key goes round in a dialog. React Native would lead it to the ground behind the controls, and keep it there. */
function goRound(event: KeyboardEvent): void {
  if (event.key !== 'Tab') return;
  const stops = getStops(event.currentTarget as HTMLElement);
  if (event.shiftKey) stops.reverse();
  if (document.activeElement !== stops.at(-1)) return;
  event.preventDefault();
  stops[0]!.focus();
}

/**
 * Stands first in a `Modal`, before any field that takes the focus for itself. The dialog has the focus as soon as it
 * opens, and the element that had it before gets it back as soon as it closes: React Native's own way gives it back
 * only when the dialog has faded, by then perhaps from another field, and until then Enter presses its button again.
 *
 * As on phones, the dialog that opens last lies above the others. React Native leaves them in the order in which they
 * were first drawn, open or not.
 */
export function DialogFocus({ isOpen }: { isOpen: boolean }) {
  const mark = useRef<HTMLSpanElement>(null);
  const id = useId();
  useLayoutEffect(() => {
    if (!isOpen) return undefined;
    const before = getPlace(document.activeElement);
    const dialog = mark.current!.closest<HTMLElement>('[aria-modal]')!;
    const layer = dialog.closest<HTMLElement>('body > *')!;
    if (layer !== document.body.lastElementChild) document.body.append(layer);

    open.push(layer);
    keepFocusInNewest();
    nameByHeading(dialog, id);
    focusOn(dialog);
    // React Native looks for the first and last that can have the focus, and would find nothing but this.
    dialog.addEventListener('blur', () => dialog.removeAttribute('tabindex'), { once: true });
    dialog.addEventListener('keydown', goRound);
    return () => {
      dialog.removeEventListener('keydown', goRound);
      layer.inert = true;
      open.splice(open.indexOf(layer), 1);
      keepFocusInNewest();
      giveFocusBack(before);
    };
  }, [isOpen, id]);
  return <span ref={mark} hidden />;
}
