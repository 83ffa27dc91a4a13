/** On phones a drag presses nothing. */
export const dropClick = (): void => {};
