import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export interface IUpdateCacheUseCase {
  execute<T>(key: string, value: T): Observable<T>;
}

export const IUpdateCacheUseCaseType: Token<IUpdateCacheUseCase> = { description: 'IUpdateCacheUseCase' };

export interface IGetCacheUseCase {
  execute<T>(key: string): Observable<T | undefined>;
}

export const IGetCacheUseCaseType: Token<IGetCacheUseCase> = { description: 'IGetCacheUseCase' };
