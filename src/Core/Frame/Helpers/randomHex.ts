/** Lower-case hexadecimal digits for the name of a new file. Not for secrets. */
export const randomHex = (length: number): string =>
  Array.from({ length }, () => Math.floor(Math.random() * 16).toString(16)).join('');
