/** Phones' keyboards stop at no scroll view. */
export const passScrollViews = (): (() => void) => () => {};
