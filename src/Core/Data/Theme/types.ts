import type { Token } from '#/Core/Frame/Container/types';
import type { ComponentLayout } from '#/Core/Frame/Contracts/configuration';
import type { Observable } from '#/Core/Frame/Observables/Observable';

/** The colours that the layout of a component asks for, such as { scheme: 'dark' } or { color: 'light' }. */
export type ComponentScheme = NonNullable<ComponentLayout['theme']>;

export interface IGetColorSchemeUseCase {
  /** The default scheme when the component's layout asks for none. */
  execute(moduleName: string, componentName: string): ComponentScheme;
}

export const IGetColorSchemeUseCaseType: Token<IGetColorSchemeUseCase> = { description: 'IGetColorSchemeUseCase' };

export interface IGetTransparentHeaderUseCase {
  /** Whether screens show their content below a header without a ground of its own. */
  execute(): Observable<boolean>;
}

export const IGetTransparentHeaderUseCaseType: Token<IGetTransparentHeaderUseCase> = {
  description: 'IGetTransparentHeaderUseCase',
};
