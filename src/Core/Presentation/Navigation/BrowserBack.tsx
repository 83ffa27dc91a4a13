/** Only the browser has a Back of its own. */
export const BrowserBack = () => null;
