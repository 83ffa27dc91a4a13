import type { User } from '#/Account/types';

/** Guests have a user record too, but nobody has signed up for it. */
export const isSignedIn = (user: User | null | undefined): user is User => !!user && !user.isAnonymous;
