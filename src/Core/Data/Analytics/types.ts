import type { Token } from '#/Core/Frame/Container/types';
import type { ScreenEvent } from '#/Core/Frame/Contracts/analytics';

/** What a module tells about an event. Any further field travels along. */
export interface EventData {
  resource_type?: string;
  resource_id?: string | number | null;
  /** The screen it belongs to, when it is not the current one. */
  view_path?: string;
  payload?: Record<string, unknown>;
  [field: string]: unknown;
}

/** An event as the business's server keeps it. */
export interface ResourceEvent extends Record<string, unknown> {
  event: string;
  resource_id: string | number | null;
  resource_type: string;
  view_path: string | null;
  payload: Record<string, unknown>;
}

/**
 * Every event goes to the business's server, and to the outside analytics service as far as the application has it
 * switched on and the user allows it.
 */
export interface IAnalyticsDataSource {
  /** The screen that events belong to from now on. */
  setViewPath(path: string): void;
  setAppVersion(build: number | string | undefined): void;
  setIsEnabled(isEnabled: boolean): boolean;
  setIsEnabledByUser(isEnabled: boolean): boolean;
  /** To the server alone. Never fails. */
  sendInternalEvent(event: string, data?: EventData): Promise<void>;
  /** Fails when the outside service does. */
  sendScreenEvent(event: ScreenEvent): Promise<void>;
  /** While analytics is off the event also travels as "track" on the module's channel. Fails like the one above. */
  sendEvent(moduleName: string, event: string, data?: EventData): Promise<void>;
}

export const IAnalyticsDataSourceType: Token<IAnalyticsDataSource> = { description: 'IAnalyticsDataSource' };

/** The same token once more: some modules know it by this name. */
export const IFirebaseAnalyticsDataSourceType = IAnalyticsDataSourceType;

export interface ISendScreenEventUseCase {
  /** Sends nothing when the path is that of the last screen sent. */
  execute(event: ScreenEvent): Promise<unknown>;
}

export const ISendScreenEventUseCaseType: Token<ISendScreenEventUseCase> = { description: 'ISendScreenEventUseCase' };
