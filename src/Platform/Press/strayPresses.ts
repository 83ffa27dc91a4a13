/** Phones have neither double clicks nor keys that press anything. */
export const dropStrayPresses = (): (() => void) => () => {};
