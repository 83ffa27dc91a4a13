import { injectable } from '#/Core/Frame/Container/injectable';
import { IThemeRepositoryType, type IThemeRepository } from '#/Core/Frame/Contracts/theme';
import { getModuleKey } from './moduleKey';
import type { ComponentScheme, IGetColorSchemeUseCase } from './types';

@injectable({ dependencies: [IThemeRepositoryType] })
export class GetColorSchemeUseCase implements IGetColorSchemeUseCase {
  constructor(private readonly themes: IThemeRepository) {}

  execute(moduleName: string, componentName: string): ComponentScheme {
    return this.themes.getComponentTheme(getModuleKey(moduleName), componentName).value.theme || { scheme: 'default' };
  }
}
