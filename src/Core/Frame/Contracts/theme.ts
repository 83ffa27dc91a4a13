import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';
import type { ComponentLayout, ModuleAssets, ModuleTheme, StyleRecord } from './configuration';

export interface IThemeRepository {
  /** The application's theme when no module is named. */
  getTheme(moduleKey?: string): Observable<ModuleTheme>;
  getComponentTheme(moduleKey: string, componentName: string): Observable<ComponentLayout>;
  getComponentThemeName(moduleKey: string, componentName: string): string;
  getTransparentHeader(): Observable<boolean>;
}

export const IThemeRepositoryType: Token<IThemeRepository> = { description: 'IThemeRepository' };

export interface IGetThemeUseCase {
  /** The component's own style with the configuration's overrides laid over it, in a new record. */
  execute(style: StyleRecord, moduleName: string, componentName: string): StyleRecord;
}

export const IGetThemeUseCaseType: Token<IGetThemeUseCase> = { description: 'IGetThemeUseCase' };

export interface IGetAssetsUseCase {
  /** The application's pictures and films with the module's laid over them. */
  execute(moduleName: string): Observable<ModuleAssets>;
}

export const IGetAssetsUseCaseType: Token<IGetAssetsUseCase> = { description: 'IGetAssetsUseCase' };
