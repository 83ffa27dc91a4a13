/** What stands for a name where there is room for no more. Letters that take two places in a text stay whole. */
export const firstLetter = (text: string): string | undefined => String(text).match(/./su)?.[0];
