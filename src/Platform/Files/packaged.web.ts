/** Is this a file that came with the application? Such a source may differ with the next build: never store one. */
export const isPackaged = (source: unknown): boolean => {
  // Pictures are `{ uri, width, height }`, fonts and drawings the bare path.
  const uri = (source as { uri?: unknown } | null | undefined)?.uri ?? source;
  return typeof uri === 'string' && /^\/(?!\/)/.test(uri);
};
