/** Phones read all texts out in the customer's own voice. */
export const setPageLanguage = (_code: string): void => {};
