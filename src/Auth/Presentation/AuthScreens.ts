import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';

/** Every screen of the sign-in. All of them cover the whole window. */
export const AuthScreens: readonly ScreenDefinition[] = [];
