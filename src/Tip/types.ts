import type { ProxyReference, Token } from '#/Core/Frame/Container/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';

// The records of a tip, and what other modules may ask of the tips.

export type Id = number | string;

/** The tip of one booking: what it may be, what the customer has picked and what has become of it. */
export interface TipChoiceItem extends Omit<ChoiceItem, 'id' | 'customize' | 'choice_items'> {
  /** Absent when the tip could not be opened: then the record only tells why. */
  id?: Id;
  payload?: { units?: TipUnit[]; [field: string]: unknown };
  customize?: ChoiceItem['customize'] & TipOutcome;
  choice_items?: TipOption[];
}

export interface TipOutcome {
  /** The booking has a tip. */
  tipped?: boolean;
  status?: TipStatus;
  status_message?: string;
  /** Whether another tip may follow. */
  can_add_tip?: boolean;
}

export type TipStatus = 'success' | 'warning' | 'error';

/** A professional whom the tip is for. */
export interface TipUnit {
  id: Id;
  name?: string;
  image_url?: string;
}

/** One amount to choose. Exactly the number 1 as `value` marks the chosen one. */
export interface TipOption extends Omit<ChoiceItem, 'choice_items'> {
  /** While the customer types the amount. */
  focused?: boolean;
  /** The field for an amount of the customer's own. */
  choice_items?: TipAmount[];
}

export interface TipAmount extends Omit<ChoiceItem, 'customize' | 'choice_items'> {
  /** Why the amount was not sent. */
  error?: string;
  customize?: ChoiceItem['customize'] & {
    minimum_validation_error_message?: string;
    maximum_validation_error_message?: string;
  };
}

/** A choice as the server and the host hear it. */
export interface WireTipChoice {
  id?: Id;
  value?: unknown;
  choice_items?: WireTipChoice[];
}

/** Whose tip it is, and how it is shown. Each opening replaces the whole record. */
export interface TipOpening {
  /** The server has the tip of this booking, and is paid it. */
  booking_id?: Id;
  /** The tip of the booking under way, which gets it back. */
  choice?: TipChoiceItem;
  /** "compact" shows the options alone. */
  mode?: string;
  /** The host goes on after the tip: its last page has "CONTINUE". */
  integrated?: boolean;
  /** Any value, also true, leaves out the page that thanks. */
  show_success_page?: unknown;
  /** For the analytics alone. */
  booking_transaction_id?: Id;
  position?: string;
}

export interface INavigateToTipUseCase {
  execute(opening: TipOpening): Promise<string>;
}

export const INavigateToTipUseCaseType: Token<INavigateToTipUseCase> = { description: 'INavigateToTipUseCase' };

/** What the module tells the host. */
export const TipEventNames = {
  didTip: 'did_tip',
  didFinishTipping: 'did_finish_tipping',
  didModuleLoaded: 'did_module_loaded',
} as const;

// What the tips ask of others.

export interface IUpdateTipUseCase {
  /** Takes the tip over into the booking under way, which tells the customer itself when that fails. */
  execute(tip: TipChoiceItem & { id: Id }): Promise<unknown>;
}

export const IUpdateTipUseCaseType: Token<IUpdateTipUseCase> = { description: 'IUpdateTipUseCase' };

export interface TipPayload extends TipOpening {
  /** Of the booking. */
  updateTipUseCase?: ProxyReference<IUpdateTipUseCase>;
}
