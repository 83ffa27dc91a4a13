import type {
  BookAppointment,
  Client,
  DurationOption,
  RecurringOption,
  TimeOption,
  Unit,
} from '#/Book/Data/Appointment/types';
import type { SearchPage } from '#/Book/Data/types';
import type { BookAppointmentInputs } from '#/Book/Domain/Appointment/types';
import type { BookableService } from '#/Book/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface BookAppointmentViewData extends LoadingViewData {
  inputs: BookAppointmentInputs;
  bookAppointment: BookAppointment;
  durationOptions: DurationOption[];
  fromTimeOptions: TimeOption[];
  toTimeOptions: TimeOption[];
  recurringOptions: RecurringOption[];
  /** Absent where the business has set none. */
  currencyCode?: string;
}

export interface IBookAppointmentScreenViewModel {
  readonly viewData: BookAppointmentViewData;
  readonly getServices: (phrase: string, page: number) => Promise<SearchPage<BookableService>>;
  readonly getClients: (phrase: string, page: number) => Promise<SearchPage<Client>>;
  /** Of the appointment's contractor, if it has one. */
  readonly getUnits: (phrase: string, page: number) => Promise<SearchPage<Unit>>;
  readonly update: (patch: Partial<BookAppointment>) => void;
  /** Opens an empty form, whose customer the appointment gets. */
  readonly addNewCustomer: () => void;
  readonly submit: () => Promise<void>;
  readonly onErrorDismiss: () => void;
}

export const IBookAppointmentScreenViewModelType: Token<IBookAppointmentScreenViewModel> = {
  description: 'IBookAppointmentScreenViewModel',
};
