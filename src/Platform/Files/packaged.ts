/** Is this a file that came with the application? Such a source may differ with the next build: never store one. */
export const isPackaged = (source: unknown): boolean => typeof source === 'number';
