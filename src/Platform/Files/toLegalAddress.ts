/**
 * Studios type blanks, "|", "{", "^" or a lone "%" into the addresses of their files. Browsers put up with most of them,
 * phones refuse the whole address. The host's name stays: it has its own way to write other letters.
 */
export function toLegalAddress(address: string): string {
  const [, origin, rest = ''] = /^\s*(https?:\/\/[^/?#\s]*)(.*?)\s*$/is.exec(address) ?? [];
  if (!origin) return address;
  // Half a character (\ud800 to \udfff) can't be encoded.
  return origin + rest.replace(/%(?![\da-fA-F]{2})|[^\w.~:/?#@!$&'()*+,;=%\ud800-\udfff-]/gu, encodeURIComponent);
}
