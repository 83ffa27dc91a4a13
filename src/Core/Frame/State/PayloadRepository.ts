import type { Payload } from '../Application/types';
import { injectable } from '../Container/injectable';
import type { IPayloadRepository } from '../Contracts/payload';
import { ICacheDataSourceType, type ICacheDataSource } from '../Contracts/storage';
import type { Observable } from '../Observables/Observable';
import { CoreConfig } from './CoreConfig';
import { leaveOutLive } from './leaveOutLive';

/** What modules go on with that a host has taken away. */
const nothing: Payload = {};

type UpdateHook = (moduleName: string, value: Payload) => void;

@injectable({ type: 'singleton', dependencies: [ICacheDataSourceType] })
export class PayloadRepository implements IPayloadRepository {
  private static onUpdate: UpdateHook = () => {};

  /** Of modules that a host has taken away, and may place again. */
  private readonly former = new Map<string, Payload>();
  /** How often each module is placed. While pages change the next one is there before the last has gone. */
  private readonly places = new Map<string, number>();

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

  place(moduleName: string): () => void {
    const former = this.former.get(moduleName);
    if (former && this.getPayload(moduleName).value === nothing) this.updatePayload(moduleName, former);
    this.countPlace(moduleName, 1);
    return () => {
      if (this.countPlace(moduleName, -1) > 0) return;
      this.former.set(moduleName, this.getPayload(moduleName).value);
      this.updatePayload(moduleName, nothing);
    };
  }

  getDisableFetchConfiguration(): boolean {
    return this.isSet('disable_fetch_configuration');
  }

  getDisableAutoInit(): boolean {
    return this.isSet('disable_auto_init');
  }

  private countPlace(moduleName: string, change: number): number {
    const count = (this.places.get(moduleName) ?? 0) + change;
    this.places.set(moduleName, count);
    return count;
  }

  private isSet(flag: string): boolean {
    return Boolean(this.getPayload(CoreConfig.moduleName).value[flag]);
  }
}
