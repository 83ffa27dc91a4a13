import { injectable } from '#/Core/Frame/Container/injectable';
import { ICacheDataSourceType, type ICacheDataSource } from '#/Core/Frame/Contracts/storage';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IUpdateCacheUseCase } from './types';

@injectable({ dependencies: [ICacheDataSourceType] })
export class UpdateCacheUseCase implements IUpdateCacheUseCase {
  constructor(private readonly cache: ICacheDataSource) {}

  execute<T>(key: string, value: T): Observable<T> {
    return this.cache.updateCache(key, value);
  }
}
