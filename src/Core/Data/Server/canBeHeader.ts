/** With a line break or a letter beyond ASCII in a header the request fails before it is sent. */
export const canBeHeader = (text: string): boolean => /^[\x20-\x7e]*$/.test(text);
