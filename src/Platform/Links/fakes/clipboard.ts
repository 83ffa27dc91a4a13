/** What was copied, oldest first. */
export const copiedTexts: string[] = [];

export const copyText = async (text: string): Promise<boolean> => copiedTexts.push(text) > 0;

export const reset = (): void => void (copiedTexts.length = 0);
