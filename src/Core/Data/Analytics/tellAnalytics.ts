import type { EventData, IAnalyticsDataSource } from './types';

/** Sends an event that nothing depends on: when the analytics can't be reached, the console alone tells. */
export async function tellAnalytics(
  analytics: IAnalyticsDataSource,
  moduleName: string,
  event: string,
  data?: EventData,
): Promise<void> {
  try {
    await analytics.sendEvent(moduleName, event, data);
  } catch (error) {
    console.warn(`The analytics do not know of the event "${event}"`, error);
  }
}
