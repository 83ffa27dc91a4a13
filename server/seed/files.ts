import { STUDIO_URL } from '../address';

/** The address of a file in `server/files`. */
export const file = (name: string): string => `${STUDIO_URL}/files/${name}`;

export const photo = (name: string): string => file(`${name}.jpg`);

export const icon = (name: string): string => file(`icons/${name}.png`);
