import type { Token } from '../Container/types';
import type { ModuleEvent } from '../Contracts/events';

/** A module's door: its provider key and the name of its payload, texts, configuration section and events. */
export interface ModuleConfig {
  provider: Token;
  moduleName: string;
}

export type Payload = Record<string, any>;

/** What a module is created with. */
export interface ModuleOptions<P extends Payload = Payload> {
  /** Written to the cache key by key. */
  state?: Record<string, unknown>;
  /**
   * Flags, values and views for the module, and references to what other modules provide. When a host creates the module
   * again, flags and values take the place of the former ones; views and references that it leaves out stay. Singletons that
   * are there already keep the references that they were made with.
   */
  payload?: P;
  onEvent?: (event: ModuleEvent) => void;
}

export interface ErrorRecord {
  /** "API": reported by the connection to the server; "script": caught by the container or by a view. */
  type: 'API' | 'script';
  error: unknown;
}

export interface PayloadUpdate {
  moduleName: string;
  value: Payload;
}
