import { tellAnalytics } from '#/Core/Data/Analytics/tellAnalytics';
import { IAnalyticsDataSourceType, type IAnalyticsDataSource } from '#/Core/Data/Analytics/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IEventsDataSourceType, type IEventsDataSource } from '#/Core/Frame/Contracts/events';
import { TipConfig } from '../TipConfig';
import { TipEventNames, type WireTipChoice } from '../types';
import type { ITipEventsRepository } from './types';

const { moduleName } = TipConfig;

@injectable({ type: 'singleton', dependencies: [IEventsDataSourceType, IAnalyticsDataSourceType] })
export class TipEventsRepository implements ITipEventsRepository {
  constructor(
    private readonly events: IEventsDataSource,
    private readonly analytics: IAnalyticsDataSource,
  ) {}

  sendDidTipEvent(choice: WireTipChoice): void {
    this.send(TipEventNames.didTip, { choice });
    this.sendTipEvent(TipEventNames.didTip, choice);
  }

  sendDidFinishTipping(choice: WireTipChoice): void {
    this.send(TipEventNames.didFinishTipping, { success: true, choice });
    this.sendTipEvent(TipEventNames.didFinishTipping, choice);
  }

  sendModuleLoaded(): void {
    this.send(TipEventNames.didModuleLoaded, { success: true });
  }

  private send(event: string, data: Record<string, unknown>): void {
    this.events.sendEvent(moduleName, { module: moduleName, event, data });
  }

  private sendTipEvent(event: string, choice: WireTipChoice): void {
    const { id } = choice;
    const resource = { resource_type: 'tip', ...(id !== undefined && { resource_id: String(id) }) };
    void tellAnalytics(this.analytics, moduleName, event, { ...resource, payload: { choice } });
  }
}
