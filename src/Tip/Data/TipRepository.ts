import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { isUnreachable } from '#/Core/Frame/Helpers/orCopy';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { TipConfig } from '../TipConfig';
import type { Id, TipChoiceItem, TipOption } from '../types';
import { findChosen, parseChoiceItems } from './tipChoices';
import type { ITipRepository } from './types';

const NO_OPTIONS = 'No available tip options';
const THANKS = 'Thank you for tipping';
/** The server's code where a booking has a tip and takes no further one. */
const ALREADY_TIPPED = 409;

interface KnownBooking {
  /** The server had a tip of it when it was last asked. */
  isTipped?: boolean;
  /** That tip: of several ones the last. */
  heldTip?: TipOption;
  /** The last that went out to the server. */
  lastTip?: TipOption;
  /** No answer came to that one: the server may have taken it. */
  isUnanswered?: boolean;
  /** Completes with a tip that is on its way, whatever becomes of it. */
  sending?: Promise<unknown>;
}

/** Of a tip whose answer got lost. */
type Fate = 'taken' | 'lost' | 'unknown';

@injectable({
  type: 'singleton',
  dependencies: [IAPIHTTPDataSourceType, IConfigurationRepositoryType, IAuthRepositoryType],
})
export class TipRepository implements ITipRepository {
  readonly tip = new Observable<TipChoiceItem>();
  bookingId?: Id;
  /** By their ids as texts. */
  private readonly bookings = new Map<string, KnownBooking>();

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly configuration: IConfigurationRepository,
    session: IAuthRepository,
  ) {
    session.onSessionChange(this, () => {
      this.bookings.clear();
      this.tip.next(undefined);
    });
  }

  async getTip(bookingId: Id): Promise<TipChoiceItem> {
    const booking = this.getBooking(bookingId);
    await booking.sending;
    const { lastTip } = booking;
    const tip = await this.load(bookingId);
    // One that was sent meanwhile is missing in it, and would be offered a second time.
    return lastTip === booking.lastTip ? tip : this.getTip(bookingId);
  }

  async sendTip(bookingId: Id, tip: TipChoiceItem): Promise<TipChoiceItem> {
    const booking = this.getBooking(bookingId);
    const sending = this.send(bookingId, booking, tip);
    booking.sending = sending.catch(() => {});
    try {
      return await sending;
    } finally {
      booking.sending = undefined;
    }
  }

  isSending(bookingId: Id): boolean {
    return !!this.getBooking(bookingId).sending;
  }

  openTip(tip: TipChoiceItem, bookingId?: Id): void {
    this.bookingId = bookingId;
    const fate = bookingId && this.settle(this.getBooking(bookingId), tip);
    // The thanks are for an earlier one.
    const isMissing = tip.customize?.tipped && (fate === 'lost' || fate === 'unknown');
    this.setTip(isMissing ? withMessage(tip, this.tellFate(fate)) : tip);
  }

  setTip(tip: TipChoiceItem): void {
    this.tip.next(tip);
  }

  setErrorTip(message: string): void {
    this.tip.next({ type: 'tip', customize: { status: 'error', status_message: message } });
  }

  logExceptionMissingTipOptions(tip: object): void {
    this.report(NO_OPTIONS, '', tip);
  }

  private getBooking(id: Id): KnownBooking {
    const booking = this.bookings.get(String(id)) ?? {};
    this.bookings.set(String(id), booking);
    return booking;
  }

  private async load(bookingId: Id): Promise<TipChoiceItem> {
    const path = serverPath`bookings/${bookingId}/tip_choice`;
    const request = { path, params: {} };
    const { data } = await this.api.get<TipChoiceItem>(request);
    if (!isRecord(data) || !Object.keys(data).length) {
      this.report('Invalid choice', path, request);
      const { application } = this.configuration.configuration.value;
      throw new Error(application?.texts?.error_default_message || 'Invalid response!');
    }
    const tip: TipChoiceItem = data;
    if (!Array.isArray(tip.choice_items) || !tip.choice_items.length) {
      this.report(NO_OPTIONS, path, request);
      throw new Error(NO_OPTIONS);
    }
    return tip;
  }

  private async send(bookingId: Id, booking: KnownBooking, tip: TipChoiceItem): Promise<TipChoiceItem> {
    const option = findChosen(tip.choice_items)!;
    const former = booking.isUnanswered && (await this.findTaken(bookingId, booking, option));
    if (former) return former;
    booking.lastTip = option;
    const path = serverPath`bookings/${bookingId}/tip`;
    const data = { choice_items: parseChoiceItems([option]) };
    try {
      const { success } = await this.api.post({ path, params: {}, data });
      Object.assign(booking, { isTipped: true, heldTip: option, isUnanswered: false });
      const status_message = success?.[0]?.message || THANKS;
      return { ...tip, customize: { ...tip.customize, tipped: true, status: 'success', status_message } };
    } catch (error) {
      const { code } = error as { code?: unknown };
      const isRepeated = code === ALREADY_TIPPED;
      booking.isUnanswered = isRepeated || isUnreachable(code);
      // Browsers send a request again by themselves when its connection breaks: this may be the answer to the second one.
      const taken = isRepeated && (await this.findTaken(bookingId, booking, option).catch(() => undefined));
      if (taken) return taken;
      throw error;
    }
  }

  /** The last tip, when the server has taken it though its answer got lost: another one would be paid as well. */
  private async findTaken(bookingId: Id, booking: KnownBooking, picked: TipOption): Promise<TipChoiceItem | undefined> {
    const tip = await this.load(bookingId);
    const fate = this.settle(booking, tip);
    if (fate === 'lost') return undefined;
    // The next try sends it.
    if (fate === 'unknown') throw new Error(this.tellFate(fate));
    const { heldTip } = booking;
    if (!heldTip || isSameChoice(heldTip, picked)) return tip;
    // The customer has picked another one since, and must not take that for paid.
    return withMessage(tip, this.nameChoice(heldTip));
  }

  /** Takes over what the server has, and answers what has become of a tip that was left without an answer. */
  private settle(booking: KnownBooking, tip: TipChoiceItem): Fate | undefined {
    const isTipped = tip.customize?.tipped;
    const heldTip = isTipped ? findChosen(tip.choice_items) : undefined;
    const fate = booking.isUnanswered ? findFate(booking, { isTipped, heldTip }) : undefined;
    Object.assign(booking, { isTipped, heldTip, isUnanswered: false });
    return fate;
  }

  private get texts(): Record<string, string | undefined> {
    return this.configuration.configuration.value.tip?.texts ?? {};
  }

  private tellFate(fate: 'lost' | 'unknown'): string {
    if (fate === 'lost') return this.texts.last_tip_is_lost || 'Your last tip has not arrived.';
    const unknown = "We can't tell whether your last tip has arrived. If you send it again, you may pay twice.";
    return this.texts.last_tip_is_unknown || unknown;
  }

  private nameChoice({ title, choice_items: [amount] = [] }: TipOption): string {
    const { prefix = '', suffix = '' } = amount?.customize ?? {};
    const choice = amount ? `${prefix}${Number(amount.value)}${suffix}` : title;
    return `${this.texts.earlier_tip_has_arrived || 'Your earlier tip has arrived after all'}: ${choice}`;
  }

  private report(message: string, path: string, body: object): void {
    void this.api.logException({
      path,
      body,
      exception: message,
      message,
      external_identifier: TipConfig.moduleName,
    });
  }
}

const withMessage = (tip: TipChoiceItem, status_message: string): TipChoiceItem => ({
  ...tip,
  customize: { ...tip.customize, status_message },
});

/** Compares what the server has with what it had before the last tip went out. */
function findFate(before: KnownBooking, { isTipped, heldTip }: KnownBooking): Fate {
  if (!isTipped) return 'lost';
  if (!before.isTipped) return 'taken';
  if (!heldTip) return 'unknown';
  if (!isSameChoice(heldTip, before.lastTip)) return 'lost';
  // Two equal ones in a row look like one.
  return isSameChoice(before.heldTip, before.lastTip) ? 'unknown' : 'taken';
}

function isSameChoice(held: TipOption | undefined, sent: TipOption | undefined): boolean {
  const amounts = ({ choice_items = [] }: TipOption) => choice_items.map(({ value }) => Number(value)).join();
  return !!held && !!sent && isSameId(held.id, sent.id) && amounts(held) === amounts(sent);
}
