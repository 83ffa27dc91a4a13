/** Browsers read out by themselves what has the role "alert" or "status". */
export const announce = (_text: string): void => {};
