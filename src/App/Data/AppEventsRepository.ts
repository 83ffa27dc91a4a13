/*
 * Reports what a customer does with a class event to analytics. The enroll, unenroll and join
 * methods differ only in the event name they pass to one private method, which builds the record
 * and sends it under the app's module name.
 */
import { IAnalyticsDataSourceType, type IAnalyticsDataSource } from '#/Core/Data/Analytics/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { AppConfig } from '../AppConfig';
import type { ClassEventRecord, IAppEventsRepository } from './types';

@injectable({ type: 'singleton', dependencies: [IAnalyticsDataSourceType] })
export class AppEventsRepository implements IAppEventsRepository {
  constructor(private readonly analytics: IAnalyticsDataSource) {}

  sendEnrollEvent(event: ClassEventRecord): Promise<void> {
    return this.sendClassEvent('class_event_enroll', event);
  }

  sendUnenrollEvent(event: ClassEventRecord): Promise<void> {
    return this.sendClassEvent('class_event_unenroll', event);
  }

  sendJoinEvent(event: ClassEventRecord): Promise<void> {
    return this.sendClassEvent('class_event_join', event);
  }

  async sendOpenMenuEvent(): Promise<void> {}

  /**
   * Only the fields picked here go out, the id as the resource and the rest as payload. The
   * promise is the data source's own, so a failed sending reaches the caller.
   */
  private sendClassEvent(
    name: string,
    { id, title, author, starts_at, duration, status }: ClassEventRecord,
  ): Promise<void> {
    return this.analytics.sendEvent(AppConfig.moduleName, name, {
      resource_type: 'class_event',
      resource_id: id,
      payload: { title, author, starts_at, duration, status },
    });
  }
}
