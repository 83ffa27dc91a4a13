import { tellAnalytics } from '#/Core/Data/Analytics/tellAnalytics';
import { IAnalyticsDataSourceType, type IAnalyticsDataSource } from '#/Core/Data/Analytics/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { TipConfig } from '../TipConfig';
import type { AnalyticEventParams, ITipAnalyticsEventsRepository } from './types';

@injectable({ type: 'singleton', dependencies: [IAnalyticsDataSourceType] })
export class TipAnalyticsEventsRepository implements ITipAnalyticsEventsRepository {
  constructor(private readonly analytics: IAnalyticsDataSource) {}

  sendTipAmountSelectedEvent(params: AnalyticEventParams): void {
    this.send('tip_amount_selected', params);
  }

  sendTipSubmittedEvent(params: AnalyticEventParams): void {
    this.send('tip_submitted', params);
  }

  sendTipSuccessEvent(params: AnalyticEventParams): void {
    this.send('tip_success', params);
  }

  sendTipFailedEvent(params: AnalyticEventParams): void {
    this.send('tip_failed', params);
  }

  sendAddAnotherTipButtonTappedEvent(params: AnalyticEventParams): void {
    this.send('add_another_tip_button_tapped', params);
  }

  private send(event: string, params: AnalyticEventParams): void {
    void tellAnalytics(this.analytics, TipConfig.moduleName, event, { ...params });
  }
}
