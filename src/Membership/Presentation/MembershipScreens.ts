import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';

/** The offer covers the whole window. All others open beside the menu. */
export const MembershipScreens: readonly ScreenDefinition[] = [];
