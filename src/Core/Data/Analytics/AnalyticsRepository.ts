/*
 * Gives a screen event its title, remembers it as the last one and passes it to the data source.
 * The remembered event is what a caller compares with to avoid sending the same screen twice.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IAnalyticsRepository, ScreenEvent } from '#/Core/Frame/Contracts/analytics';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { getBrandTitle } from '../Configuration/getBrandTitle';
import { IAnalyticsDataSourceType, type IAnalyticsDataSource } from './types';

/** "claim-account_infoScreen" becomes "Claim Account Info Screen". */
const toWords = (route: string): string =>
  route
    .split(/[-_]|(?=[A-Z])/)
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join(' ');

@injectable({ type: 'singleton', dependencies: [IAnalyticsDataSourceType, IConfigurationRepositoryType] })
export class AnalyticsRepository implements IAnalyticsRepository {
  /**
   * Undefined until the first screen event gets past its delay.
   */
  private last_screen_event: ScreenEvent | undefined;

  constructor(
    private readonly analytics: IAnalyticsDataSource,
    private readonly configuration: IConfigurationRepository,
  ) {}

  setViewPath(path: string): void {
    this.analytics.setViewPath(path);
  }

  enabledAnalytics(): void {
    this.analytics.setIsEnabled(true);
  }

  getLastSendedScreenEvent(): ScreenEvent | undefined {
    return this.last_screen_event;
  }

  async sendScreenEvent(event: ScreenEvent, { delay }: { delay?: number } = {}): Promise<void> {
    if (delay) await waitTimeout(delay);
    // Read after the wait, so the title uses the configuration current at sending. An empty title
    // counts as missing.
    const title = event.title || `${getBrandTitle(this.configuration.configuration.value)} - ${toWords(event.route)}`;
    // Set before the send is awaited, so a screen counts as the last one even while its sending is
    // under way or after it fails.
    this.last_screen_event = { ...event, title };
    await this.analytics.sendScreenEvent(this.last_screen_event);
  }
}
