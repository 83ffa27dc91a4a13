/** Screen readers choose their voice by it, and browsers offer no translation. */
export const setPageLanguage = (code: string): void => {
  document.documentElement.lang = code.replaceAll('_', '-');
};
