import type { EventData, IAnalyticsDataSource } from '#/Core/Data/Analytics/types';
import { TipConfig } from '../TipConfig';

/** The tip goes on without waiting, and also when the analytics can't be reached. */
export function sendTipAnalytics(analytics: IAnalyticsDataSource, event: string, data: EventData): void {
  analytics
    .sendEvent(TipConfig.moduleName, event, data)
    .catch((error: unknown) => console.warn(`The analytics do not know of "${event}"`, error));
}
