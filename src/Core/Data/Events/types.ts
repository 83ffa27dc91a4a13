import type { Token } from '#/Core/Frame/Container/types';
import type { ModuleEvent } from '#/Core/Frame/Contracts/events';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export interface ICoreEventsRepository {
  /** Fields that the host wants in the payload of the event's module. */
  getUpdatePayloadEvent(): Observable<ModuleEvent | undefined>;
  /** The host has signed the customer in or out. */
  getDidUpdateSid(): Observable<ModuleEvent | undefined>;
  /** Tells that the customer closed a module's screens; the core's when no module is named. */
  sendDidDismiss(moduleName?: string, data?: Record<string, unknown>): ModuleEvent;
}

export const ICoreEventsRepositoryType: Token<ICoreEventsRepository> = { description: 'ICoreEventsRepository' };

export interface ISendDidDismissEventUseCase {
  execute(moduleName?: string): void;
}

export const ISendDidDismissEventUseCaseType: Token<ISendDidDismissEventUseCase> = {
  description: 'ISendDidDismissEventUseCase',
};
