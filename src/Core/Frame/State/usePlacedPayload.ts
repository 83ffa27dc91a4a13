import { useLayoutEffect } from 'react';
import { fromCore } from '../Application/fromCore';
import type { ModuleConfig } from '../Application/types';
import { IPayloadRepositoryType } from '../Contracts/payload';

/**
 * For the view in which a host places a module: what it has given that is in force there, and not in the application, which
 * has the same module.
 */
export function usePlacedPayload({ moduleName }: ModuleConfig): void {
  // Before the module opens what the payload asks for.
  useLayoutEffect(() => fromCore(IPayloadRepositoryType).place(moduleName), [moduleName]);
}
