/** As on phones, where a packaged file is a number. */
export const isPackaged = (source: unknown): boolean => typeof source === 'number';
