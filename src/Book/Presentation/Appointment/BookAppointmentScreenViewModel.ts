import type { BookAppointment, Client, Unit } from '#/Book/Data/Appointment/types';
import type { SearchPage } from '#/Book/Data/types';
import {
  IGetBookAppointmentInputsUseCaseType,
  IGetBookAppointmentUseCaseType,
  IGetClientsUseCaseType,
  IGetCurrencyCodeUseCaseType,
  IGetDurationOptionsUseCaseType,
  IGetRecurringOptionsUseCaseType,
  IGetServicesUseCaseType,
  IGetTimeOptionsUseCaseType,
  IGetUnitsUseCaseType,
  ISaveBookAppointmentUseCaseType,
  IUpdateBookAppointmentUseCaseType,
  type IGetBookAppointmentInputsUseCase,
  type IGetBookAppointmentUseCase,
  type IGetClientsUseCase,
  type IGetCurrencyCodeUseCase,
  type IGetDurationOptionsUseCase,
  type IGetRecurringOptionsUseCase,
  type IGetServicesUseCase,
  type IGetTimeOptionsUseCase,
  type IGetUnitsUseCase,
  type ISaveBookAppointmentUseCase,
  type IUpdateBookAppointmentUseCase,
} from '#/Book/Domain/Appointment/types';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Book/Domain/types';
import type { BookableService } from '#/Book/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { BookAppointmentViewData, IBookAppointmentScreenViewModel } from './types';

@injectable({
  dependencies: [
    IGetBookAppointmentUseCaseType,
    IUpdateBookAppointmentUseCaseType,
    ISaveBookAppointmentUseCaseType,
    IGetCurrencyCodeUseCaseType,
    IGetDurationOptionsUseCaseType,
    IGetTimeOptionsUseCaseType,
    IGetRecurringOptionsUseCaseType,
    IGetServicesUseCaseType,
    IGetClientsUseCaseType,
    IGetUnitsUseCaseType,
    ICoordinatorServiceType,
    IGetBookAppointmentInputsUseCaseType,
  ],
})
export class BookAppointmentScreenViewModel
  extends ViewModel<BookAppointmentViewData>
  implements IBookAppointmentScreenViewModel
{
  constructor(
    getBookAppointment: IGetBookAppointmentUseCase,
    private readonly updateBookAppointment: IUpdateBookAppointmentUseCase,
    private readonly saveBookAppointment: ISaveBookAppointmentUseCase,
    getCurrencyCode: IGetCurrencyCodeUseCase,
    getDurationOptions: IGetDurationOptionsUseCase,
    getTimeOptions: IGetTimeOptionsUseCase,
    getRecurringOptions: IGetRecurringOptionsUseCase,
    private readonly searchServices: IGetServicesUseCase,
    private readonly searchClients: IGetClientsUseCase,
    private readonly searchUnits: IGetUnitsUseCase,
    private readonly coordinatorService: Pick<ICoordinatorService, 'navigateToNewClientOfAppointment'>,
    getInputs: IGetBookAppointmentInputsUseCase,
  ) {
    super({
      inputs: {},
      bookAppointment: {},
      durationOptions: [],
      fromTimeOptions: [],
      toTimeOptions: [],
      recurringOptions: [],
      loading: false,
      error: '',
    });
    const show =
      <Name extends keyof BookAppointmentViewData>(name: Name) =>
      (value: BookAppointmentViewData[Name]) =>
        this.updateViewData({ [name]: value });
    getTimeOptions.execute('from').observe(this, show('fromTimeOptions'));
    getTimeOptions.execute('to').observe(this, show('toTimeOptions'));
    getDurationOptions.execute().observe(this, show('durationOptions'));
    getRecurringOptions.execute().observe(this, show('recurringOptions'));
    getCurrencyCode.execute().observe(this, show('currencyCode'));
    getBookAppointment.execute().observe(this, show('bookAppointment'));
    // They come with each appointment. The host may open one while the last one is still being saved.
    getInputs.execute().observe(this, (inputs) => this.updateViewData({ inputs, loading: false }));
  }

  readonly getServices = (phrase: string, page: number): Promise<SearchPage<BookableService>> =>
    this.searchServices.execute(phrase, page);

  readonly getClients = (phrase: string, page: number): Promise<SearchPage<Client>> =>
    this.searchClients.execute(phrase, page);

  readonly getUnits = (phrase: string, page: number): Promise<SearchPage<Unit>> =>
    this.searchUnits.execute(phrase, page, this.viewData.bookAppointment.contractor);

  readonly update = (patch: Partial<BookAppointment>): void => void this.updateBookAppointment.execute(patch);

  readonly addNewCustomer = (): void => {
    this.coordinatorService
      .navigateToNewClientOfAppointment()
      .catch(({ message }: Error) => this.updateViewData({ error: message }));
  };

  readonly submit = (): Promise<void> => unlessLoading(this, () => this.saveBookAppointment.execute());

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });
}
