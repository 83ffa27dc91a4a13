/*
 * Sends a screen event unless its path equals that of the last one the repository remembers.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IAnalyticsRepositoryType,
  type IAnalyticsRepository,
  type ScreenEvent,
} from '#/Core/Frame/Contracts/analytics';
import type { ISendScreenEventUseCase } from './types';

@injectable({ type: 'singleton', dependencies: [IAnalyticsRepositoryType] })
export class SendScreenEventUseCase implements ISendScreenEventUseCase {
  constructor(private readonly analytics: IAnalyticsRepository) {}

  async execute(event: ScreenEvent): Promise<unknown> {
    // Compares paths alone: the same path with another title is still a repeat, and `execute` then
    // resolves to undefined.
    const last = this.analytics.getLastSendedScreenEvent();
    return last && last.path === event.path ? undefined : this.analytics.sendScreenEvent(event);
  }
}
