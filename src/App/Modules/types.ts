import type { ModuleConfig, ModuleOptions, Payload } from '#/Core/Frame/Application/types';
import type { Token } from '#/Core/Frame/Container/types';

/** How a feature is joined to the application. `modules.ts` lists them all. */
export interface FeatureModule<P extends Payload = Payload> {
  config: ModuleConfig;
  /** What the shell's classes ask of the module. */
  contracts: readonly Token<any>[];
  /**
   * What the module is given: views, screens and, as `contract(...)`, what other modules and the shell do for it. All is
   * put together at the start, so a view goes into a function that draws it, which loads it no sooner than it is needed.
   */
  payload?: P;
  /** Registers the module, and builds nothing yet. Absent until there is one. */
  create?(options: ModuleOptions<P>): unknown;
  /** Answers the contracts that the module does not bind yet. It goes when the module binds the last of them. */
  standIn?: StandIn;
}

export interface StandIn {
  /** The module as customers know it: they read it when they want something of it. */
  name: string;
  /** What is true without the module too, by operation. All others fail. */
  answers?: object;
}
