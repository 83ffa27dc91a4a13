/** Encoding leaves these as they are, and the address would then name another resource. */
const REFUSED_VALUES = new Set(['', '.', '..']);

/**
 * The one way to put ids and tokens into a server path: serverPath`media/${id}/items`. Each value stays one segment,
 * whatever it holds; a value that cannot be one (missing, "." or "..") is a failure before anything is sent.
 */
export function serverPath(texts: TemplateStringsArray, ...values: (string | number)[]): string {
  return texts.reduce((path, text, index) => {
    // Ids come out of server records, where a missing one is null in spite of its type.
    const value = String(values[index - 1] ?? '');
    if (REFUSED_VALUES.has(value)) throw new Error(`"${value}" cannot stand in the server path "${texts.join('…')}"`);
    return path + encodeURIComponent(value) + text;
  });
}
