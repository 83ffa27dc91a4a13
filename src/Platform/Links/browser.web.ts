/** One window for each press: a second one, or one that opens seconds later, is blocked. */
export const openBrowser = async (url: string): Promise<void> => {
  const page = window.open(url, '_blank');
  if (!page) throw new Error('The browser did not allow a new window');
  page.opener = null;
};
