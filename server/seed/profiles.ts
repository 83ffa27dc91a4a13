import type { Profile } from '#/Core/Frame/Contracts/session';
import { STUDIO_URL } from '../address';

export const profiles = (): Profile[] => [
  { keyword: 'uk', title: 'United Kingdom', image_url: `${STUDIO_URL}/files/flags/gb.png` },
];
