/** Only over https and on localhost. */
export const randomUUID = (): string => crypto.randomUUID();
