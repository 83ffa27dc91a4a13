/** Phones have all screens from the start. */
export const loadAhead = async (): Promise<void> => {};
