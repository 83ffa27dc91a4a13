import { findTimeslotChoice } from '#/Book/Data/Choices/availabilityChoices';
import { findChoiceItemByType } from '#/Book/Data/Choices/choiceItems';
import { getPickedTime } from '#/Book/Domain/Process/times';
import type { BookingProcessState, BookingStepRequest } from '#/Book/Domain/types';
import type { AvailabilityConfig, BookingTransaction, ChoiceItem, Id } from '#/Book/types';
import { release } from '#/Core/Frame/Observables/ownership';
import type { PaymentMethodsViewModel } from '#/Payment/Presentation/Methods/PaymentMethodsViewModel';
import type { Device } from './createDevice';

type Details = Omit<BookingStepRequest, 'id' | 'choice_items' | 'process_step'>;

/** The screen of the booking, as far as it asks the service: it shows the answers, and sends what the customer enters. */
export class BookingScreen {
  shown: BookingProcessState;
  methods?: PaymentMethodsViewModel;

  constructor(
    private readonly device: Device,
    private id?: Id,
  ) {
    this.shown = { ...device.service.getState().value, process_step: 'init', choice_items: [] };
    device.service.getState().subscribe((state) => {
      if (state.refresh && !state.skip) this.shown = state;
    });
  }

  /** Opens a booking as other modules do, and answers the search. `ended` becomes the outcome. */
  static async book(device: Device, serviceId: Id): Promise<BookingScreen> {
    const screen = new BookingScreen(device);
    device.service.process().then(
      (transaction) => (screen.ended = transaction),
      (error: Error) => (screen.ended = error),
    );
    await screen.next();
    return screen.answer(-2, { id: serviceId }).next();
  }

  /** What the caller of the booking has heard of its end. */
  ended: BookingTransaction | Error | null | undefined;

  /** The titles of the questions on screen. */
  get questions(): Array<string | undefined> {
    return this.shown.choice_items.filter(({ visible }) => visible).map(({ title }) => title);
  }

  get total(): string | undefined {
    return this.shown.transaction?.price?.price_breakdown?.find(({ type }) => type === 'total')?.value;
  }

  get position(): string | undefined {
    return this.shown.transaction?.state?.position;
  }

  async next(details?: Details): Promise<this> {
    // The provider's form is open where the chosen way of paying has one.
    if (this.methods?.viewData.paymentSetup) this.methods.setPaymentProvider(this.device.payments);
    const answer = await this.device.service.continue({ ...this.request, ...this.contact, ...details });
    this.id = answer.transaction?.id;
    return answer.skip ? this : this.show(answer);
  }

  /** Presses "Next" until this is asked, or this step is reached. */
  async nextTo(question: string): Promise<this> {
    await this.next();
    const isThere = this.questions.includes(question) || this.shown.process_step === question;
    return isThere ? this : this.nextTo(question);
  }

  async back(): Promise<this> {
    return this.show(await this.device.service.back(this.request));
  }

  async edit(itemId: Id): Promise<this> {
    return this.show(await this.device.service.backToChoiceItem(this.shown.choice_items, this.id!, itemId));
  }

  async applyCode(code?: string): Promise<this> {
    const { service } = this.device;
    const { transaction } = await (code ? service.applyPromoCode(this.id!, code) : service.removePromoCode(this.id!));
    this.shown = { ...this.shown, transaction };
    return this;
  }

  /** Opens the tip, and chooses this option there. */
  async tip(optionId: Id): Promise<this> {
    const tip = await this.openTip();
    const choice_items = tip.choice_items!.map((option) => ({ ...option, value: option.id === optionId ? 1 : 0 }));
    await this.device.updateTip.execute({ ...tip, choice_items });
    return this;
  }

  async openTip(): Promise<ChoiceItem> {
    await this.show(await this.device.service.showTip(this.request));
    return this.device.seen.tip!;
  }

  leave(): Promise<void> {
    return this.device.service.skip(this.request);
  }

  answer(itemId: Id, value: unknown): this {
    this.shown = { ...this.shown, choice_items: answer(this.shown.choice_items, itemId, value) };
    return this;
  }

  /** What the picker of times shows: at first, or once this day has been chosen in the calendar. */
  async getTimes(from?: Date): Promise<AvailabilityConfig> {
    return (await this.device.service.getAvailabilityConfig({ booking_transaction_id: this.id!, from })).value;
  }

  /** The time that the picker marks: its day, hour and price. */
  async getPicked(): Promise<string | undefined> {
    const picked = getPickedTime(findChoiceItemByType(this.shown.choice_items, 'timeslot')!);
    const offered = list(await this.getTimes()).filter(({ item }) => !item.inactive && !item.disabled);
    return offered.find(({ item }) => item.id === picked)?.name;
  }

  /** By day and time, such as "2027-03-02 10:00". */
  async pick(when: string, from?: Date): Promise<this> {
    const times = await this.getTimes(from);
    const price = list(times).find(({ item, name }) => name.startsWith(when) && !item.inactive && !item.disabled);
    const timeslot = findChoiceItemByType(this.shown.choice_items, 'timeslot')!;
    this.answer(timeslot.id, findTimeslotChoice(times, price!.item));
    const saved = await this.device.service.saveChoiceItems(this.id!, this.shown.choice_items);
    this.shown = { ...this.shown, ...saved };
    return this;
  }

  private get request(): BookingStepRequest {
    const { choice_items, process_step } = this.shown;
    return { id: this.id, choice_items, process_step };
  }

  /** What the summary asks of all who have none yet. They tell who they are and how to reach them, and nothing else. */
  private get contact(): Details {
    if (this.position !== 'on_summary') return {};
    const { phones, addresses, transaction } = this.shown;
    const address = { address_line_one: '', address_line_two: '', postcode: '' };
    return {
      ...(!transaction?.first_name && { first_name: 'Zoe' }),
      ...(!transaction?.email && { email: 'zoe@lumet.test' }),
      phone: phones.length ? undefined : '',
      address: addresses.length ? undefined : address,
    };
  }

  private async show(answer: BookingProcessState): Promise<this> {
    const { payments } = this.device;
    const isCheckout = answer.process_step === 'checkout';
    this.shown = answer;
    this.id = answer.transaction?.id;
    if (!isCheckout && this.methods) {
      this.methods.onDestroy();
      release(this.methods);
      this.methods = undefined;
    }
    if (isCheckout && !this.methods) {
      this.methods = payments.open();
      // The screen tells of a failure, and stays.
      await this.methods.init(this.id!).catch(() => {});
    }
    return this;
  }
}

function answer(items: ChoiceItem[], id: Id, value: unknown): ChoiceItem[] {
  const answered = items.find((item) => item.id === id);
  return items.map((item) => {
    if (item === answered) return { ...item, value };
    if (answered?.type === 'radio') return { ...item, value: 0 };
    return item.choice_items ? { ...item, choice_items: answer(item.choice_items, id, value) } : item;
  });
}

const list = ({ availabilities = [] }: AvailabilityConfig) =>
  availabilities.flatMap(({ date, timeslots = [] }) =>
    timeslots.flatMap(({ time, choices = [] }) =>
      choices.flatMap(({ choice_items = [] }) =>
        choice_items.map((item) => ({ item, name: `${date} ${time} ${item.display_price}` })),
      ),
    ),
  );
