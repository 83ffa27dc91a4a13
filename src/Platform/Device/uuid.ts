/*
 * On phones, random UUIDs come from expo-crypto, called without any options.
 */
import { randomUUID as random } from 'expo-crypto';

export const randomUUID = (): string => random();
