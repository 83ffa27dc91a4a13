import { injectable } from '#/Core/Frame/Container/injectable';
import { IDebugRepositoryType, type IDebugRepository } from '#/Core/Frame/Contracts/debug';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { endWith } from '#/Core/Frame/Observables/ownership';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import {
  IBookRepositoryType,
  IClientRepositoryType,
  type BookAppointment,
  type Client,
  type IBookRepository,
  type IClientRepository,
} from '../Data/Appointment/types';
import {
  IBookingTransactionsRepositoryType,
  IBookPayloadRepositoryType,
  type IBookingTransactionsRepository,
  type IBookPayloadRepository,
} from '../Data/types';
import {
  IGetUserUseCaseType,
  INavigateToLicenseAgreementsUseCaseType,
  INavigateToPrivacyPolicyUseCaseType,
  INavigateToTipUseCaseType,
  type ChoiceItem,
  type Id,
  type IGetUserUseCase,
  type INavigateToLegalPageUseCase,
  type INavigateToTipUseCase,
} from '../types';
import {
  ICoordinatorType,
  IGetMembershipDetailsUseCaseType,
  type BookingProcessExit,
  type ICoordinator,
  type ICoordinatorService,
  type IGetMembershipDetailsUseCase,
} from './types';

/** In milliseconds: until those who waited for the booking's end have opened what they wanted. */
const SETTLING = 10;

@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorType,
    IBookPayloadRepositoryType,
    IBookingTransactionsRepositoryType,
    ICoreCoordinatorServiceType,
    IGetMembershipDetailsUseCaseType,
    IBookRepositoryType,
    IClientRepositoryType,
    IDebugRepositoryType,
    IGetUserUseCaseType,
    INavigateToPrivacyPolicyUseCaseType,
    INavigateToLicenseAgreementsUseCaseType,
    INavigateToTipUseCaseType,
  ],
})
export class CoordinatorService implements ICoordinatorService {
  /** By what the host asks for, but for a whole booking: the service that leads through it stands above this one. */
  private readonly directions = new Map<string, () => Promise<unknown>>([
    [
      'booking_transaction',
      () => this.navigateToBookingTransaction(this.payload.getBookingTransactionId().value, true),
    ],
    ['edit_booking_transaction', () => this.editBookingTransaction()],
    ['appointment', () => this.navigateToBookAppointment()],
    ['customer', () => this.navigateToClientDetails(true)],
    ['new_customer', () => this.navigateToNewClient(true)],
  ]);

  /** Called when their booking ends. By ids as texts, since routes and records write them differently. */
  private readonly finishListeners = new Map<string, Array<() => void>>();
  /** Settle the offers of a membership that customers have not answered yet. */
  private readonly offers = new Map<string, (isAccepted: boolean) => void>();
  /** The empty form of the editor in which a job's appointment is to appear. */
  private formOfJob: object | undefined;

  constructor(
    private readonly coordinator: ICoordinator,
    private readonly payload: IBookPayloadRepository,
    private readonly repository: IBookingTransactionsRepository,
    private readonly coreCoordinatorService: ICoreCoordinatorService,
    private readonly getMembershipDetails: IGetMembershipDetailsUseCase,
    private readonly appointments: IBookRepository,
    private readonly clients: Pick<IClientRepository, 'setNewClientDetails' | 'setClientDetails'>,
    private readonly debug: IDebugRepository,
    private readonly getUser?: IGetUserUseCase,
    private readonly privacyPolicy?: INavigateToLegalPageUseCase,
    private readonly licenseAgreements?: INavigateToLegalPageUseCase,
    private readonly tip?: INavigateToTipUseCase,
  ) {
    endWith(this, coordinator.onDismissBookingProcessListener(this.onExit));
  }

  async init(): Promise<unknown> {
    this.formOfJob = undefined;
    const type = this.payload.getType().value;
    const opened = await this.directions.get(type)?.();
    const job_id = this.payload.getJobId().value;
    this.debug.send({ type: 'book_coordinator_service_params', data: { job_id } });
    if (!job_id) return opened;

    // The editor is open meanwhile, and may have gone on to another appointment.
    const form = this.appointments.getForm();
    if (type === 'appointment') this.formOfJob = form;
    const calendar_event = await this.appointments.getCalendarEvent(job_id);
    this.debug.send({ type: 'book_coordinator_service_fetch', data: { job_id, calendar_event } });
    if (form === this.appointments.getForm()) await this.appointments.setCalendarEventAsBookAppointment(calendar_event);
    return type;
  }

  closeEmptyJob(): void {
    if (this.formOfJob === this.appointments.getForm()) this.coordinator.dismiss();
  }

  navigateToBookingProcess(id?: Id): Promise<string> {
    return this.coordinator.navigateToBookingProcess(id);
  }

  closeBookingProcess(): void {
    this.coordinator.closeBookingProcess();
  }

  async navigateToBookingTransaction(id: Id, force?: boolean, onFinish?: () => void): Promise<string> {
    this.addFinishListener(id, onFinish);
    const { value } = await this.repository.getBookingTransaction(id, force);
    return this.coordinator.navigateToBookingTransaction(id, value.state?.position ?? 'init');
  }

  async navigateToFinish(id: Id, onFinish?: () => void): Promise<string> {
    this.addFinishListener(id, onFinish);
    // It is booked: nobody waits until the account tells what has changed by it.
    this.getUser?.execute(true).catch(reportError);
    const { value } = await this.repository.getBookingTransaction(id);
    const { title, ok } = this.repository.getSuccessAlertLocalization();
    const onPress = () => {
      this.coreCoordinatorService.hidePopUp();
      // The page would go on to offer the payment.
      if (!this.finish(id)) this.coordinator.closeBookingTransaction(id);
    };
    return this.coreCoordinatorService.showPopUp({
      title,
      description: value.state?.title,
      interactions: [{ type: 'primary', action: 'close', text: ok, onPress }],
    });
  }

  async finishBookingTransaction(id: Id): Promise<string> {
    // The last page would otherwise hold a customer whose end nobody waits for.
    if (!this.finish(id)) this.coordinator.dismiss();
    return String(id);
  }

  async dismissBookingTransaction(id: Id): Promise<string> {
    this.coordinator.dismiss();
    if (!this.coordinator.getIsPrevRouteBooking()) this.finish(id);
    return String(id);
  }

  async navigateToMembership(id: Id): Promise<boolean> {
    // Who asks again wants the new answer.
    this.answerMembership(id, false);
    const answer = new Promise<boolean>((resolve) => this.offers.set(String(id), resolve));
    // A failure too: the offer's screen tells it.
    await this.getMembershipDetails.execute(id).when(({ loading }) => !loading);
    await this.coordinator.navigateToMembership(id);
    return answer;
  }

  dismissMembership(id: Id, isAccepted: boolean): void {
    // First, since a screen that goes away counts as a no.
    this.answerMembership(id, isAccepted);
    this.coordinator.dismiss();
  }

  answerMembership(id: Id, isAccepted: boolean): void {
    const answer = this.offers.get(String(id));
    this.offers.delete(String(id));
    answer?.(isAccepted);
  }

  async navigateToTipChoiceItem(choice: ChoiceItem): Promise<unknown> {
    if (!this.tip) throw new Error('Navigate to tip use case is missing!');
    return this.tip.execute({ choice, integrated: false, show_success_page: false });
  }

  navigateToPrivacyPolicy(): Promise<string> {
    return this.openLegalPage(this.privacyPolicy, 'No privacy policy handler!');
  }

  navigateToLicenseAgreements(): Promise<string> {
    return this.openLegalPage(this.licenseAgreements, 'No license agreements handler!');
  }

  isProcessShown(): boolean {
    return this.coordinator.isProcessShown();
  }

  isProcessOpen(): boolean {
    return this.coordinator.isProcessOpen();
  }

  canGoBack(): boolean {
    return this.coordinator.canGoBack();
  }

  dismiss(): string {
    return this.coordinator.dismiss();
  }

  getRootState(): object | undefined {
    return this.coordinator.getRootState();
  }

  resetState(state: object | undefined): Promise<void> {
    return this.coordinator.resetState(state);
  }

  navigateToBookAppointment(appointment?: BookAppointment): Promise<string> {
    this.appointments.setNewBookAppointment(appointment);
    return this.coordinator.navigateToBookAppointment();
  }

  navigateToBookAppointmentWithoutReset(): Promise<string> {
    return this.coordinator.navigateToBookAppointment();
  }

  navigateToNewClient(reset?: boolean): Promise<string> {
    return this.coordinator.navigateToNewClient(reset);
  }

  navigateToClientDetails(reset?: boolean, client?: Client): Promise<string> {
    if (client) this.clients.setClientDetails(client);
    else this.clients.setNewClientDetails();
    return this.coordinator.navigateToClientDetails(reset);
  }

  navigateToNewClientOfAppointment(): Promise<string> {
    this.clients.setNewClientDetails(() => this.appointments.getForm());
    return this.coordinator.navigateToClientDetails();
  }

  private async editBookingTransaction(): Promise<string> {
    const { value: transaction } = this.payload.getBookingTransactionValue();
    if (!transaction) throw new Error('No booking transaction params!');
    const saved = await this.repository.saveBookingTransaction(transaction);
    return this.navigateToBookingTransaction(saved.value.id, true);
  }

  private async openLegalPage(page: INavigateToLegalPageUseCase | undefined, message: string): Promise<string> {
    if (!page) throw new Error(message);
    await page.execute();
    return this.coordinator.getCurrentRoute();
  }

  private addFinishListener(id: Id, onFinish: (() => void) | undefined): void {
    if (onFinish) this.finishListeners.set(String(id), [...(this.finishListeners.get(String(id)) ?? []), onFinish]);
  }

  /** Answers whether the end of the booking was waited for. */
  private finish(id: Id): boolean {
    const listeners = this.finishListeners.get(String(id));
    this.finishListeners.delete(String(id));
    listeners?.forEach((onFinish) => onFinish());
    return !!listeners;
  }

  /** The customer has left the booking for a screen that must stay, whatever the listeners open. */
  private readonly onExit = ({ transaction, route }: BookingProcessExit): void => {
    if (!this.finish(transaction)) return;
    void waitTimeout(SETTLING)
      .then(() => this.coordinator.navigate(route.name, route.params))
      .catch(reportError);
  };
}
