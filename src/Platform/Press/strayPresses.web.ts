const controlOf = ({ target }: Event): EventTarget | null =>
  (target instanceof Element && target.closest('button, a, [role], [tabindex]')) || target;

/** Keys that press what has the focus, and where they type something instead. */
const typesIn: Record<string, string> = { Enter: 'textarea', ' ': 'input, textarea' };

/** What has been given the focus without being a control, such as a heading. There the space bar scrolls. */
const PASSED_BY = -1;

const isPressed = (element: HTMLElement, key: string): boolean =>
  key in typesIn && element.tabIndex !== PASSED_BY && !element.isContentEditable && !element.matches(typesIn[key]!);

/**
 * The second click of a double click is meant for what took the first one. When that has closed or opened something, the
 * click would press whatever has come to lie beneath the mouse, and already its beginning would give a field there the
 * focus. A key that is held repeats its press, and would confirm the alert that the first one has opened. Ends when the
 * answer is called.
 */
export const dropStrayPresses = (): (() => void) => {
  const ended = new AbortController();
  const options = { capture: true, signal: ended.signal };
  const drop = (event: Event): void => {
    event.stopPropagation();
    event.preventDefault();
  };
  let first: EventTarget | null = null;
  const check = (event: MouseEvent): void => {
    const control = controlOf(event);
    if (event.detail > 1 && control !== first) drop(event);
    else first = control;
  };
  const holdFocus = (event: MouseEvent): void => {
    if (event.detail > 1 && controlOf(event) !== first) event.preventDefault();
  };
  const checkKey = (event: KeyboardEvent): void => {
    if (event.repeat && isPressed(event.target as HTMLElement, event.key)) drop(event);
  };
  addEventListener('mousedown', holdFocus, options);
  addEventListener('click', check, options);
  addEventListener('keydown', checkKey, options);
  return () => ended.abort();
};
