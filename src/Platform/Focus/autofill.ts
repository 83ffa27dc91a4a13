/** Only browsers fill fields in without telling; phones type the text. */
export const followAutofill = (_field: unknown, _onChange: (isAutofilled: boolean) => void) => (): void => undefined;
