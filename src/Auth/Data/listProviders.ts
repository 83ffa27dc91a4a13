import { randomUUID } from '#/Platform/Device/uuid';
import { SocialProviderType, type SocialProvider } from './types';

/** Providers without a place come last. */
const placeOf = ({ sort }: SocialProvider): number => (typeof sort === 'number' ? sort : Number.MAX_VALUE);

/** The ways to sign in, in their order. The e-mail form is one of them, below the others when the server does not name it. */
export function listProviders(answer: unknown, hasEmailAuth: boolean): SocialProvider[] {
  const providers = Array.isArray(answer) ? (answer as SocialProvider[]) : [];
  providers.sort((one, other) => placeOf(one) - placeOf(other));
  if (hasEmailAuth && !providers.some(({ type }) => type === SocialProviderType.Email))
    providers.push({ id: randomUUID(), type: SocialProviderType.Email, name: 'E-mail', sort: 999 });
  return providers;
}
