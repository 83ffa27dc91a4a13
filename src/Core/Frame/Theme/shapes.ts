/** The corners of cards, fields, buttons and pictures. */
export const RADIUS = 8;

/** Between the parts of a card or a list. */
export const LINE = '#DBE2EB';
/** Around fields, where the theme names no colour for them. */
export const FIELD_LINE = '#BFCCDA';
/** Below tabs and around portraits. */
export const PALE_LINE = '#E4E6EA';
/** Beside the word "or", and around a list that lies on a picture or on the page. */
export const DARK_LINE = '#B8BDC7';
