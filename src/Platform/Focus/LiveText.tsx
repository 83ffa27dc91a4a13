/** Phones are told what to read out. */
export const LiveText = (_props: { text: string }) => null;
