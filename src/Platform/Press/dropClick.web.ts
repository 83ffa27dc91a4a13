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
  const end = (): void => void setTimeout(() => removeEventListener('click', drop, true), PATIENCE);
  addEventListener('click', drop, true);
  for (const type of ['pointerup', 'pointercancel']) addEventListener(type, end, { capture: true, once: true });
}
