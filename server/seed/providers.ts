/*
 * Lists two ways to sign in, numbered by sort; the second sends customers to an address under
 * STUDIO_URL.
 */
import type { SocialProvider } from '#/Auth/Data/types';
import { STUDIO_URL } from '../address';

export const providers = (): SocialProvider[] => [
  { id: 1, type: 'Email', name: 'your email', sort: 1, data: { expanded: true } },
  {
    id: 2,
    type: 'OAuth2',
    name: 'Lumet ID',
    sort: 2,
    data: { client_id: 'lumet', authorization_url: `${STUDIO_URL}/provider/oauth/authorize` },
  },
];
