import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';

/** A record on the channel of a module, between modules or between the application and its host. */
export interface ModuleEvent {
  /** The module that the event is about, as a rule the channel's. */
  module: string;
  event: string;
  data?: Record<string, unknown>;
}

export interface IEventsDataSource {
  /** To the application's event channel, the handler of this module and the host. Returns what it delivered. */
  sendEvent(channel: string, event: ModuleEvent): ModuleEvent;
  setDebug(debug: boolean | undefined): void;
  /** The latest event that reached the application from outside. */
  getExternalEvent(): Observable<ModuleEvent | undefined>;
  /** The latest event of that name on the module's channel that came from outside. */
  getEvent(moduleName: string, event: string): Observable<ModuleEvent | undefined>;
  setOnEvent(moduleName: string, handler: (event: ModuleEvent) => void): void;
}

export const IEventsDataSourceType: Token<IEventsDataSource> = { description: 'IEventsDataSource' };
