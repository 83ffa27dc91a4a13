/** On phones screen readers find the next place by themselves. */
export const keepPlace = (): (() => void) => () => {};
