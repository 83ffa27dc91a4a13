import { randomUUID as random } from 'expo-crypto';

/** In the browser only over https and on localhost. */
export const randomUUID = (): string => random();
