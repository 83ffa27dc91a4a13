import type { Token } from '#/Core/Frame/Container/types';
import type { IconsConfig } from '#/Core/Frame/Contracts/application';

export interface IGetIconsConfigUseCase {
  /** Nothing before the application's start. */
  execute(): IconsConfig | undefined;
}

export const IGetIconsConfigUseCaseType: Token<IGetIconsConfigUseCase> = { description: 'IGetIconsConfigUseCase' };
