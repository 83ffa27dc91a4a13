import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { Id, TipChoiceItem, TipOpening, WireTipChoice } from '../types';

/** What the tip was opened with. Each value follows the latest opening. */
export interface ITipPayloadRepository {
  getBookingID(): Observable<Id | undefined>;
  getMode(): Observable<string>;
  getTip(): Observable<TipChoiceItem | undefined>;
  getIntegrated(): Observable<boolean>;
  getTransactionId(): Observable<Id | undefined>;
  getPosition(): Observable<string | undefined>;
  getShowSuccessPage(): Observable<boolean>;
  updatePayload(opening: TipOpening): void;
}

export const ITipPayloadRepositoryType: Token<ITipPayloadRepository> = { description: 'ITipPayloadRepository' };

/** Holds the one tip that is open. */
export interface ITipRepository {
  readonly tip: Observable<TipChoiceItem | undefined>;
  /** Of the booking that it belongs to. The host may have put another one into the payload since. */
  readonly bookingId?: Id;
  /**
   * Asks the server, after a tip that is still on its way to it. What is open stays: the customer may have gone on to
   * another booking meanwhile.
   */
  getTip(bookingId: Id): Promise<TipChoiceItem>;
  /**
   * Pays the chosen option, and answers with the tip as the server has it then. When the last try was left without an
   * answer, it first asks whether the server has taken that one: then nothing more is paid. Nor is it when the server's
   * record can't tell, which fails once.
   */
  sendTip(bookingId: Id, tip: TipChoiceItem): Promise<TipChoiceItem>;
  isSending(bookingId: Id): boolean;
  /** What has just been opened. Without a booking's id the booking under way has handed it over. */
  openTip(tip: TipChoiceItem, bookingId?: Id): void;
  /** What the customer has changed in it, or what has become of it. */
  setTip(tip: TipChoiceItem): void;
  /** In place of a tip that could not be opened. */
  setErrorTip(message: string): void;
  logExceptionMissingTipOptions(tip: object): void;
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
  sendDidTipEvent(choice: WireTipChoice): void;
  sendDidFinishTipping(choice: WireTipChoice): void;
  sendModuleLoaded(): void;
}

export const ITipEventsRepositoryType: Token<ITipEventsRepository> = { description: 'ITipEventsRepository' };

/** What the analytics hear of a tip. The ids stand there as far as the tip was opened with them. */
export interface AnalyticEventParams {
  /** The title of the chosen option, or the customer's own amount. */
  value?: string;
  type?: 'predefined' | 'custom';
  booking_transaction_id?: string;
  position?: string;
  booking_id?: string;
  /** Why the tip was not taken. */
  message?: string;
}

export interface ITipAnalyticsEventsRepository {
  sendTipAmountSelectedEvent(params: AnalyticEventParams): void;
  sendTipSubmittedEvent(params: AnalyticEventParams): void;
  sendTipSuccessEvent(params: AnalyticEventParams): void;
  sendTipFailedEvent(params: AnalyticEventParams): void;
  sendAddAnotherTipButtonTappedEvent(params: AnalyticEventParams): void;
}

export const ITipAnalyticsEventsRepositoryType: Token<ITipAnalyticsEventsRepository> = {
  description: 'ITipAnalyticsEventsRepository',
};
