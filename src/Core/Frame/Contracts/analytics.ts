import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';
import type { CurrentRouteParams } from './navigation';

/** One screen view. */
export interface ScreenEvent {
  route: CurrentRouteParams['route'];
  data?: CurrentRouteParams['params'];
  /** Absent for what is no screen of its own, such as a media that begins to play. */
  path?: CurrentRouteParams['path'];
  title?: string;
}

export interface IAnalyticsRepository {
  /** The screen that later events belong to. */
  setViewPath(path: string): void;
  /** From here on events go to the outside analytics service too, as far as the user allows it. */
  enabledAnalytics(): void;
  getLastSendedScreenEvent(): ScreenEvent | undefined;
  /** Gives the event its title. `delay` is in milliseconds. */
  sendScreenEvent(event: ScreenEvent, options?: { delay?: number }): Promise<unknown>;
}

export const IAnalyticsRepositoryType: Token<IAnalyticsRepository> = { description: 'IAnalyticsRepository' };

/** Which kinds of tracking the user allows. */
export interface CookieSettings {
  advertising: boolean;
  essential: boolean;
  functional: boolean;
  /** Whether events may go to the outside analytics service. */
  performance: boolean;
}

export interface ICookieRepository {
  /** Reads the stored settings and puts them in force. */
  getCookieSettings(): Promise<Observable<CookieSettings>>;
  setCookieSettings(settings: Partial<CookieSettings>): Promise<Observable<CookieSettings>>;
}

export const ICookieRepositoryType: Token<ICookieRepository> = { description: 'ICookieRepository' };
