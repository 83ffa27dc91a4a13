/** Phones have none. */
export const keepDoubleClicks = (): (() => void) => () => {};
