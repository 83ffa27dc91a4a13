import { createIconSetFromFontello, getGlyphCodes } from '#/Core/Data/Icons/glyphs';
import { IGetIconsConfigUseCaseType, type IGetIconsConfigUseCase } from '#/Core/Data/Icons/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { GlyphTable } from '#/Core/Frame/Contracts/application';
import type { IconSet } from '#/Platform/Display/iconSet';
import type { IIconViewModel } from './types';

@injectable({ dependencies: [IGetIconsConfigUseCaseType] })
export class IconViewModel implements IIconViewModel {
  /** One for all icons: with a component of its own each would be drawn anew whenever its screen is. */
  static BaseComponent: IconSet | undefined;

  readonly config: GlyphTable | undefined;

  constructor(getIconsConfig: IGetIconsConfigUseCase) {
    const icons = getIconsConfig.execute();
    this.config = icons?.config;
    if (icons) IconViewModel.BaseComponent ??= createIconSetFromFontello(icons.config, icons.name, icons.file);
  }

  getBaseComponent(): IconSet | undefined {
    return IconViewModel.BaseComponent;
  }

  isValidIcon(name: string | undefined): boolean {
    return !!this.config && !!name && Object.hasOwn(getGlyphCodes(this.config), name);
  }
}
