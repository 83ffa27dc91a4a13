/*
 * Builds one record per event for the server and, when both switches allow it, hands the event to
 * the analytics service as well. The setters leave the current screen, the application's version
 * and the switches in fields that later sends read, so they must run before the events they should
 * affect. Where an event has both destinations, the server's copy is started first and not
 * awaited.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ScreenEvent } from '#/Core/Frame/Contracts/analytics';
import { IEventsDataSourceType, type IEventsDataSource } from '#/Core/Frame/Contracts/events';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { parseNumberToString } from '#/Core/Frame/Helpers/parseNumberToString';
import { runOnBackground } from '#/Core/Frame/Timing/runOnBackground';
import { analytics } from '#/Platform/Device/analytics';
import { parseRouteParams } from './parseRouteParams';
import type { EventData, IAnalyticsDataSource, ResourceEvent } from './types';

/** Server and analytics service know the application of every platform under this name. */
const PLATFORM = 'android';

@injectable({ type: 'singleton', dependencies: [IEventsDataSourceType, IAPIHTTPDataSourceType] })
export class AnalyticsDataSource implements IAnalyticsDataSource {
  /**
   * Stays off until `setIsEnabled(true)`. The user's switch below starts on, so this one decides
   * at first.
   */
  private is_enabled = false;
  private is_enabled_by_user = true;
  private view_path: string | undefined;
  private app_version: number | string | undefined;

  constructor(
    private readonly events: IEventsDataSource,
    private readonly api: IAPIHTTPDataSource,
  ) {}

  setViewPath(path: string): void {
    this.view_path = path;
  }

  setAppVersion(build: number | string | undefined): void {
    this.app_version = build;
  }

  setIsEnabled(isEnabled: boolean): boolean {
    return (this.is_enabled = isEnabled);
  }

  setIsEnabledByUser(isEnabled: boolean): boolean {
    return (this.is_enabled_by_user = isEnabled);
  }

  async sendInternalEvent(event: string, data?: EventData): Promise<void> {
    try {
      await this.api.post({
        path: 'resource_events',
        data: this.createResourceEvent(event, data),
        outlivesSession: true,
      });
    } catch (error) {
      console.warn(`The server does not know of the event "${event}"`, error);
    }
  }

  async sendScreenEvent({ route, path, title }: ScreenEvent): Promise<void> {
    // Safe to leave unawaited, as `sendInternalEvent` catches its own failures, including those
    // from building the record.
    void this.sendInternalEvent('screen_view', { resource_type: 'screen', view_path: path || route });
    if (!this.isServiceAllowed) return;
    // Named one by one: the screen's parameters hold tokens and addresses, which must not reach the analytics service.
    await analytics.logScreen(title || route, { data: parseRouteParams({ route, path, title }) });
  }

  async sendEvent(moduleName: string, event: string, data?: EventData): Promise<void> {
    void this.sendInternalEvent(event, data);
    await runOnBackground(async () => {
      // Looks at this switch alone: with analytics on but refused by the user, the event is
      // neither announced nor logged, and just the server gets it.
      if (!this.is_enabled) this.announce(moduleName, event, data);
      if (this.isServiceAllowed) await analytics.logEvent(event, { ...data, device: PLATFORM });
    });
  }

  private get isServiceAllowed(): boolean {
    return this.is_enabled && this.is_enabled_by_user;
  }

  /** Publishes the event on the module's channel, so that the host can record it in its own way. */
  private announce(module: string, event: string, data?: EventData): void {
    // Numbers travel as texts here: `{ value: 12 }` becomes `{ value: '12' }`. Without data the
    // key is left out.
    const track = data ? { event, data: parseNumberToString(data) } : { event };
    this.events.sendEvent(module, { module, event: 'track', data: track });
  }

  /**
   * The spreads come first so that the fields after them win: a payload with `os_type: 'ios'`
   * still leaves as `android`. `||` also replaces zero and empty values, so a `resource_id` of 0
   * becomes null.
   */
  private createResourceEvent(event: string, data: EventData = {}): ResourceEvent {
    return {
      ...data,
      resource_id: data.resource_id || null,
      resource_type: data.resource_type || 'default',
      view_path: data.view_path || this.view_path || null,
      payload: { ...data.payload, os_type: PLATFORM, app_version: this.app_version ?? null },
      event,
    };
  }
}
