import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { Id, TipChoiceItem, TipOpening, WireTipChoice } from '../types';

export interface ITipPayloadRepository {
  /** What the next tip is opened with. */
  getOpening(): TipOpening;
  updatePayload(opening: TipOpening): void;
}

export const ITipPayloadRepositoryType: Token<ITipPayloadRepository> = { description: 'ITipPayloadRepository' };

/** The tips that the server has, and is paid. */
export interface ITipRepository {
  /**
   * Asks the server, after a tip that is still on its way to it. Where one was left without an answer, the tip tells what has
   * become of it.
   */
  getTip(bookingId: Id): Promise<TipChoiceItem>;
  /**
   * Pays the chosen option, and answers with the tip as the server has it then. When the last one was left without an answer,
   * it first asks whether the server has taken that: then nothing more is paid. Nor is it for two minutes where the server has
   * nothing of it, and may still be taking it. Where its record can't tell, the customer reads that once before the next try
   * pays.
   */
  sendTip(bookingId: Id, tip: TipChoiceItem): Promise<TipChoiceItem>;
  isSending(bookingId: Id): boolean;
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
