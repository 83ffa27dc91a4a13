import type { IconSet } from '#/Platform/iconSet';
import type { Token } from '#/Core/Frame/Container/types';
import type { IconsConfig } from '#/Core/Frame/Contracts/application';

export interface IGetIconsConfigUseCase {
  /** Nothing before the application's start. */
  execute(): IconsConfig | undefined;
}

export const IGetIconsConfigUseCaseType: Token<IGetIconsConfigUseCase> = { description: 'IGetIconsConfigUseCase' };

/** What an icon view asks: one for each view. */
export interface IIconViewModel {
  /** The view that draws a glyph by its name; nothing before the application's start. */
  getBaseComponent(): IconSet | undefined;
  /** Whether there is a glyph of exactly this name. */
  isValidIcon(name: string | undefined): boolean;
}

export const IIconViewModelType: Token<IIconViewModel> = { description: 'IIconViewModel' };
