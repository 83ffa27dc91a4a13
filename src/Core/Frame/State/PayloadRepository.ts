import type { Payload } from '../Application/types';
import { injectable } from '../Container/injectable';
import type { IPayloadRepository } from '../Contracts/payload';
import { ICacheDataSourceType, type ICacheDataSource } from '../Contracts/storage';
import type { Observable } from '../Observables/Observable';
import { CoreConfig } from './CoreConfig';
import { leaveOutLive } from './leaveOutLive';

type UpdateHook = (moduleName: string, value: Payload) => void;

@injectable({ type: 'singleton', dependencies: [ICacheDataSourceType] })
export class PayloadRepository implements IPayloadRepository {
  private static onUpdate: UpdateHook = () => {};

  constructor(private readonly cache: ICacheDataSource) {}

  /** One hook for the payloads of all modules. */
  static setOnUpdate(hook: UpdateHook): void {
    PayloadRepository.onUpdate = hook;
  }

  getPayload(moduleName: string): Observable<Payload> {
    const { data } = this.cache.getCache<Payload | null>(moduleName, {});
    // The platform may have cleared the stored copy.
    return (data.value ? data : data.next({})) as Observable<Payload>;
  }

  updatePayload(moduleName: string, value: Payload): Observable<Payload> {
    const payload = this.cache.updateCache(moduleName, value, undefined, leaveOutLive);
    PayloadRepository.onUpdate(moduleName, value);
    return payload;
  }

  getDisableFetchConfiguration(): boolean {
    return this.isSet('disable_fetch_configuration');
  }

  getDisableAutoInit(): boolean {
    return this.isSet('disable_auto_init');
  }

  private isSet(flag: string): boolean {
    return Boolean(this.getPayload(CoreConfig.moduleName).value[flag]);
  }
}
