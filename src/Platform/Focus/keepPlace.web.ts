import { getPlace, giveFocusBack } from './coverBelow.web';

/** In milliseconds: what has taken the place of the element may take the focus as well, such as a field that opens. */
const PATIENCE = 100;

/**
 * A button that goes with its own press would leave the focus to nothing, and screen readers begin anew at the top. It
 * goes on beside the button instead. Ends when the answer is called.
 */
export function keepPlace(): () => void {
  const ended = new AbortController();
  let place: HTMLElement[] = [];
  const hear = ({ target }: FocusEvent): void => {
    const element = target as HTMLElement;
    // What else stands in the window is the host's.
    place = element.closest('[role=main], [aria-modal]') ? getPlace(element) : [];
  };
  const forget = ({ target }: FocusEvent): void =>
    // Some browsers tell it of an element that is just being removed.
    queueMicrotask(() => {
      if (target === place[0] && place[0]?.isConnected) place = [];
    });
  const observer = new MutationObserver(() => {
    if (!place[0] || place[0].isConnected) return;
    const left = place;
    place = [];
    setTimeout(() => giveFocusBack(left), PATIENCE);
  });
  document.addEventListener('focusin', hear, { signal: ended.signal });
  document.addEventListener('focusout', forget, { signal: ended.signal });
  observer.observe(document.body, { childList: true, subtree: true });
  return () => {
    ended.abort();
    observer.disconnect();
  };
}
