import { sendHostEvent } from '#/Platform/Device/hostEvents';
import { randomUUID } from '#/Platform/Device/uuid';
import { Provider } from '../Container/Provider';
import { ProvidersMap } from '../Container/ProvidersMap';
import type { Token } from '../Container/types';
import { IApplicationRepositoryType } from '../Contracts/application';
import { IEventsDataSourceType, type ModuleEvent } from '../Contracts/events';
import { IPayloadRepositoryType } from '../Contracts/payload';
import { ICacheDataSourceType } from '../Contracts/storage';
import { Observable } from '../Observables/Observable';
import { CoreConfig } from '../State/CoreConfig';
import type { ErrorRecord, ModuleOptions, Payload, PayloadUpdate } from './types';

/** Holds the modules together: their containers, what they start with, and the ways out to the host. */
export class ApplicationObject {
  private uuid: string | undefined;
  readonly providers = new ProvidersMap();
  private readonly globalProviders: Token[] = [CoreConfig.provider];

  readonly onError = new Observable<ErrorRecord>();
  readonly onEvent = new Observable<ModuleEvent>();
  readonly didUpdateState = new Observable<Record<string, unknown>>();
  readonly didUpdatePayload = new Observable<PayloadUpdate>();

  constructor() {
    this.onError.subscribe((error) => {
      if (error) sendHostEvent({ module: CoreConfig.moduleName, event: 'error', data: { error } });
    });
  }

  get id(): string {
    return (this.uuid ??= randomUUID());
  }

  /** From now on every new provider has a proxy for each class binding of this one. */
  addGlobalProvider(token: Token): readonly Token[] {
    if (!this.globalProviders.includes(token)) this.globalProviders.push(token);
    return this.globalProviders;
  }

  /** Makes a module's provider, through which the core's own classes can be reached as well. */
  createProvider(token: Token): Provider {
    const provider = new Provider(this.providers, token);
    for (const key of this.globalProviders) {
      for (const { dependencyKey: type, provider: owner, proxy } of this.providers
        .loadProvider(key)
        ?.getRegistrations() ?? []) {
        if (!proxy && owner === key) provider.bind(type).withProxy({ provider: key, type });
      }
    }
    return provider;
  }

  /** Registers a module and applies what it is created with. */
  update(moduleName: string, options: ModuleOptions): void {
    this.registerModule(moduleName);
    if (options.state) this.updateState(options.state);
    if (options.payload) this.updatePayload(moduleName, options.payload);
    if (options.onEvent) this.resolve(IEventsDataSourceType)?.setOnEvent(moduleName, options.onEvent);
  }

  registerModule(moduleName: string): void {
    this.resolve(IApplicationRepositoryType)?.registerModule(moduleName);
  }

  updateState(state: Record<string, unknown>): void {
    const cache = this.resolve(ICacheDataSourceType);
    if (!cache) return;
    cache.updateMany(state);
    this.didUpdateState.next(state);
  }

  updatePayload(moduleName: string, payload: Payload): void {
    this.resolve(IPayloadRepositoryType)?.updatePayload(moduleName, payload);
  }

  private resolve<T>(token: Token<T>): T | undefined {
    return this.providers.getProvider(CoreConfig.provider)?.resolveSync(token);
  }
}

/** The one application object of the process. */
export const Application = new ApplicationObject();
