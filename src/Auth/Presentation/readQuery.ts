/**
 * What a link says in its query, by key. Empty values count as missing, and a text without "?" counts as a query.
 *
 * A "+" stays one. Queries of web forms mean a blank by it, but in mailed links it belongs to an e-mail address or a
 * token, and few mail programs encode it.
 */
export function readQuery(link = ''): (key: string) => string | undefined {
  const query = new URLSearchParams(link.split('?').at(-1)!.replaceAll('+', '%2B'));
  return (key) => query.get(key) || undefined;
}
