import type { Token } from '#/Core/Frame/Container/types';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';

export interface IRootScreenViewModel {
  /** The screens that the host has given with the module's payload. */
  readonly viewData: { screens: readonly ScreenDefinition[] };
}

export const IRootScreenViewModelType: Token<IRootScreenViewModel> = { description: 'IRootScreenViewModel' };
