import type { User } from '#/Account/types';

/** Guests have a user record too, but without having signed up. */
export const isSignedIn = (user: User | null | undefined): user is User => !!user && !user.isAnonymous;
