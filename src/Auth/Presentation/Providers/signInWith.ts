import type { SocialCredentials } from '#/Auth/Data/types';
import type { ProviderButtonProps } from './types';

/** Hands on what a provider tells of the customer. Without an answer they have changed their mind. */
export async function signInWith(
  { provider, onSubmit, onError }: ProviderButtonProps,
  signIn: () => Promise<Omit<SocialCredentials, 'social_provider_id'> | null>,
): Promise<void> {
  let answer;
  try {
    answer = await signIn();
  } catch (error) {
    onError?.(error as Error);
    return;
  }
  if (answer) onSubmit?.({ ...answer, social_provider_id: provider.id });
}
