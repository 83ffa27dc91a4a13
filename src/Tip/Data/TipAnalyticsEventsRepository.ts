import { IAnalyticsDataSourceType, type IAnalyticsDataSource } from '#/Core/Data/Analytics/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { sendTipAnalytics } from './sendTipAnalytics';
import type { AnalyticEventParams, ITipAnalyticsEventsRepository } from './types';

@injectable({ type: 'singleton', dependencies: [IAnalyticsDataSourceType] })
export class TipAnalyticsEventsRepository implements ITipAnalyticsEventsRepository {
  constructor(private readonly analytics: IAnalyticsDataSource) {}

  sendTipAmountSelectedEvent(params: AnalyticEventParams): void {
    sendTipAnalytics(this.analytics, 'tip_amount_selected', { ...params });
  }

  sendTipSubmittedEvent(params: AnalyticEventParams): void {
    sendTipAnalytics(this.analytics, 'tip_submitted', { ...params });
  }

  sendTipSuccessEvent(params: AnalyticEventParams): void {
    sendTipAnalytics(this.analytics, 'tip_success', { ...params });
  }

  sendTipFailedEvent(params: AnalyticEventParams): void {
    sendTipAnalytics(this.analytics, 'tip_failed', { ...params });
  }

  sendAddAnotherTipButtonTappedEvent(params: AnalyticEventParams): void {
    sendTipAnalytics(this.analytics, 'add_another_tip_button_tapped', { ...params });
  }
}
