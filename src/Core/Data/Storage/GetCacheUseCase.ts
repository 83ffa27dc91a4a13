import { injectable } from '#/Core/Frame/Container/injectable';
import { ICacheDataSourceType, type ICacheDataSource } from '#/Core/Frame/Contracts/storage';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetCacheUseCase } from './types';

@injectable({ dependencies: [ICacheDataSourceType] })
export class GetCacheUseCase implements IGetCacheUseCase {
  constructor(private readonly cache: ICacheDataSource) {}

  execute<T>(key: string): Observable<T | undefined> {
    return this.cache.getCache<T>(key).data;
  }
}
