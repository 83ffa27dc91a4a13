/** In milliseconds: the click follows at once, if there is one. */
const PATIENCE = 100;

/**
 * For a drag that has begun: the browser makes a click of its end, for the button on which it began, even when both have
 * moved.
 */
export function dropClick(): void {
  const drop = (event: Event): void => {
    event.stopPropagation();
    event.preventDefault();
  };
  const end = (): void => removeEventListener('click', drop, true);
  const wait = (): void => {
    setTimeout(end, PATIENCE);
    // A press that begins after the drag has a click of its own, however late the timer is.
    addEventListener('pointerdown', end, { capture: true, once: true });
  };
  addEventListener('click', drop, true);
  for (const type of ['pointerup', 'pointercancel']) addEventListener(type, wait, { capture: true, once: true });
}
