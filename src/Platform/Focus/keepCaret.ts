/** Only browsers move the caret: phones keep its place among the letters. */
export const keepCaret = (_field: unknown): void => undefined;
