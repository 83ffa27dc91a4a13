import { randomUUID as random } from 'node:crypto';

export const randomUUID = (): string => random();
