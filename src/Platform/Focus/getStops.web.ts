const CONTROL = 'a[href], button, input, textarea, select, iframe, [tabindex]';

/** Where the Tab key stops, in order. */
export const getStops = (within: HTMLElement): HTMLElement[] =>
  [...within.querySelectorAll<HTMLElement>(CONTROL)].filter(
    (element) => element.tabIndex >= 0 && element.getClientRects().length && !element.closest('[inert], :disabled'),
  );
