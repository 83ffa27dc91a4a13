import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { Id, TipChoiceItem, TipOpening, TipOption, WireTipChoice } from '../types';

/** What the tip was opened with. Each value follows the latest opening. */
export interface ITipPayloadRepository {
  getBookingID(): Observable<Id | undefined>;
  getMode(): Observable<string>;
  getTip(): Observable<TipChoiceItem | undefined>;
  getIntegrated(): Observable<boolean>;
  getTransactionId(): Observable<Id | undefined>;
  getPosition(): Observable<string | undefined>;
  getShowSuccessPage(): Observable<boolean>;
  updatePayload(opening: TipOpening): unknown;
}

export const ITipPayloadRepositoryType: Token<ITipPayloadRepository> = { description: 'ITipPayloadRepository' };

/** What a sent tip comes to. */
export interface TipResult {
  type: 'success' | 'error';
  message: string;
}

/** Holds the one tip that is open. */
export interface ITipRepository {
  readonly tip: Observable<TipChoiceItem | undefined>;
  getTip(bookingId: Id, force?: boolean): Promise<Observable<TipChoiceItem | undefined>>;
  sendTip(bookingId: Id, option: TipOption): Promise<TipResult>;
  setTip(tip: TipChoiceItem): Promise<Observable<TipChoiceItem | undefined>>;
  setErrorTip(message: string): Promise<void>;
  logExceptionMissingTipOptions(tip: object): unknown;
  parseChoiceItems(items: readonly WireTipChoice[]): WireTipChoice[];
}

export const ITipRepositoryType: Token<ITipRepository> = { description: 'ITipRepository' };

/** The studio's texts for the buttons. */
export interface ITipConfigurationRepository {
  getTipScreenText(): Observable<Record<string, string | undefined>>;
}

export const ITipConfigurationRepositoryType: Token<ITipConfigurationRepository> = {
  description: 'ITipConfigurationRepository',
};

/** Tells the host what happens. */
export interface ITipEventsRepository {
  sendDidTipEvent(choice: WireTipChoice): WireTipChoice;
  sendDidFinishTipping(choice: WireTipChoice): WireTipChoice;
  sendModuleLoaded(): boolean;
}

export const ITipEventsRepositoryType: Token<ITipEventsRepository> = { description: 'ITipEventsRepository' };
