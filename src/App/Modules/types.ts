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
  /** Registers the module, and builds nothing yet. */
  create(options: ModuleOptions<P>): unknown;
}
