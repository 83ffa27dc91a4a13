const controlOf = ({ target }: Event): EventTarget | null =>
  (target instanceof Element && target.closest('button, a, [role], [tabindex]')) || target;

/**
 * The second click of a double click is meant for what took the first one. When that has closed or opened something, the
 * click would press whatever has come to lie beneath the mouse, and already its beginning would give a field there the
 * focus. Ends when the answer is called.
 */
export const keepDoubleClicks = (): (() => void) => {
  let first: EventTarget | null = null;
  const check = (event: MouseEvent): void => {
    const control = controlOf(event);
    if (event.detail > 1 && control !== first) {
      event.stopPropagation();
      event.preventDefault();
    } else first = control;
  };
  const holdFocus = (event: MouseEvent): void => {
    if (event.detail > 1 && controlOf(event) !== first) event.preventDefault();
  };
  addEventListener('mousedown', holdFocus, true);
  addEventListener('click', check, true);
  return () => {
    removeEventListener('mousedown', holdFocus, true);
    removeEventListener('click', check, true);
  };
};
