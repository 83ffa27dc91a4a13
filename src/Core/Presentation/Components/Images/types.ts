import type { Token } from '#/Core/Frame/Container/types';
import type { ImageSource } from '#/Core/Frame/Contracts/images';
import type { IconSet } from '#/Platform/Display/iconSet';

/** What an icon view asks: one for each view. */
export interface IIconViewModel {
  /** The view that draws a glyph by its name; nothing before the application's start. */
  getBaseComponent(): IconSet | undefined;
  /** Whether there is a glyph of exactly this name. */
  isValidIcon(name: string | undefined): boolean;
}

export const IIconViewModelType: Token<IIconViewModel> = { description: 'IIconViewModel' };

/** What a view of one picture asks. All but `updateViewData` can be handed on as plain functions. */
export interface ICachedImageViewModel {
  /** What can be drawn at once. Sources that are on the device anyway, such as packaged files, come back as given. */
  getImage(source: ImageSource): ImageSource;
  getIsDownloading(source: ImageSource): boolean;
  /** Under the strategy "lazy_load" it waits until the view has reported that it is on screen. */
  download(source: ImageSource): Promise<ImageSource>;
  setIsElementVisible(isVisible: boolean): void;
  updateViewData(patch: Record<string, unknown>): void;
}

export const ICachedImageViewModelType: Token<ICachedImageViewModel> = { description: 'ICachedImageViewModel' };
