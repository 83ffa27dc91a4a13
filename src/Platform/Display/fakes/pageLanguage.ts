/**
 * Tests have no page, so the language is ignored.
 */
export const setPageLanguage = (_code: string): void => {};
