import type { AvailabilityConfig, AvailabilityDate, ChoiceItem, Id, TimeslotChoice } from '#/Book/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { SectionHandle } from '#/Core/Presentation/Components/Scrolling/useSteps';

export interface AvailabilityViewData {
  /** Absent until the first times have come. One of the days is `selected`. */
  config?: AvailabilityConfig;
  /** Whether the customer has chosen the day that is open. */
  is_day_chosen: boolean;
  /** The day that the customer has chosen in the calendar, such as "2027-01-31", while what it has opened shows. */
  asked_day?: string;
  has_membership: boolean;
  error: string;
}

/** None of its promises rejects: what went wrong stands in `error`. */
export interface IAvailabilityViewModel {
  readonly viewData: AvailabilityViewData;
  /** Shows the times that the booking's engine holds, with the day of the picked one open. */
  readonly open: (transactionId: Id) => Promise<void>;
  /** Opens this day. Where it is not there yet, the month that begins with it is loaded. */
  readonly onDatePress: (transactionId: Id, date: Date) => Promise<void>;
  readonly onAvailabilityPress: (date: AvailabilityDate) => void;
  /** The answer that the price stands for; nothing when the customer declines to become a member. */
  readonly onChoiceItemPress: (price: ChoiceItem) => Promise<TimeslotChoice[] | undefined>;
  /** Offers the membership without picking anything. */
  readonly navigateToMembership: (transactionId: Id) => Promise<void>;
  /** Of the days' strip, which follows the open day. */
  readonly setSectionRef: (strip: SectionHandle) => void;
  readonly onDismissError: () => void;
}

export const IAvailabilityViewModelType: Token<IAvailabilityViewModel> = { description: 'IAvailabilityViewModel' };
