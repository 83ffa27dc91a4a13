import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { IAPIHTTPDataSourceType, type APIError, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { IStorageDataSourceType, type IStorageDataSource } from '#/Core/Frame/Contracts/storage';
import { isOnline } from '#/Core/Frame/Helpers/isOnline';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { isUnreachable } from '#/Core/Frame/Helpers/orCopy';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import { TipConfig } from '../TipConfig';
import type { Id, TipChoiceItem, TipOption } from '../types';
import { findChosen, parseChoiceItems } from './tipChoices';
import type { ITipRepository } from './types';
import { type Fate, findFate, type HeldTip, isSameChoice, readHeldTip, type UnansweredTip } from './unansweredTip';

const NO_OPTIONS = 'No available tip options';
const THANKS = 'Thank you for tipping';
/** The server's code where a booking has a tip and takes no further one. */
const ALREADY_TIPPED = 409;

interface KnownBooking {
  /** When the server was last asked. */
  held: HeldTip;
  unanswered?: UnansweredTip;
  /** How many tips went out. */
  sent: number;
  /** Completes with a tip that is on its way, whatever becomes of it. */
  sending?: Promise<unknown>;
}

@injectable({
  type: 'singleton',
  dependencies: [IAPIHTTPDataSourceType, IConfigurationRepositoryType, IStorageDataSourceType, IAuthRepositoryType],
})
export class TipRepository implements ITipRepository {
  /** By their ids as texts. */
  private readonly bookings = new Map<string, KnownBooking>();

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly configuration: IConfigurationRepository,
    private readonly storage: IStorageDataSource,
    session: IAuthRepository,
  ) {
    session.onSessionChange(this, () => this.bookings.clear());
  }

  async getTip(bookingId: Id): Promise<TipChoiceItem> {
    const booking = this.getBooking(bookingId);
    await booking.sending;
    const { sent } = booking;
    const tip = await this.load(bookingId);
    // One that was sent meanwhile is missing in it, and would be offered a second time.
    if (sent !== booking.sent) return this.getTip(bookingId);
    const unanswered = await this.findUnanswered(bookingId);
    const fate = unanswered && findFate(unanswered, booking.held);
    if (fate === 'taken') await this.keepUnanswered(bookingId);
    // The thanks are for an earlier one.
    else if (fate && tip.customize?.tipped) return withMessage(tip, this.tellFate(fate));
    return tip;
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

  logExceptionMissingTipOptions(tip: object): void {
    this.report(NO_OPTIONS, '', tip);
  }

  private getBooking(id: Id): KnownBooking {
    const booking = this.bookings.get(String(id)) ?? { held: {}, sent: 0 };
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
    this.getBooking(bookingId).held = readHeldTip(tip);
    return tip;
  }

  private async send(bookingId: Id, booking: KnownBooking, tip: TipChoiceItem): Promise<TipChoiceItem> {
    // Nothing leaves the device, so there is no answer to wait for.
    if (!(await isOnline())) throw new Error('Connection error');
    const option = findChosen(tip.choice_items)!;
    const former = await this.findUnanswered(bookingId);
    const taken = former && (await this.findTaken(bookingId, former, option));
    if (taken) return taken;
    booking.sent++;
    const unanswered = { sent: option, before: booking.held, at: Date.now() };
    // The application may be closed before the answer comes.
    await this.keepUnanswered(bookingId, unanswered);
    const path = serverPath`bookings/${bookingId}/tip`;
    const data = { choice_items: parseChoiceItems([option]) };
    try {
      const { success } = await this.api.post({ path, params: {}, data });
      booking.held = { isTipped: true, option };
      await this.keepUnanswered(bookingId);
      const status_message = success?.[0]?.message || THANKS;
      return { ...tip, customize: { ...tip.customize, tipped: true, status: 'success', status_message } };
    } catch (error) {
      const { code, isOfServer } = error as Partial<APIError>;
      if (!isOfServer || isUnreachable(code)) {
        await this.keepUnanswered(bookingId, { ...unanswered, at: Date.now() });
        throw new Error(this.tellFate('open'));
      }
      // Browsers send a request again by themselves when its connection breaks: this may be the answer to the second one.
      const isRepeated = code === ALREADY_TIPPED;
      const repeated = isRepeated && (await this.findTaken(bookingId, unanswered, option).catch(() => undefined));
      await this.keepUnanswered(bookingId);
      if (repeated) return repeated;
      throw error;
    }
  }

  /** The last tip, when the server has taken it though its answer got lost: another one would be paid as well. */
  private async findTaken(
    bookingId: Id,
    unanswered: UnansweredTip,
    picked: TipOption,
  ): Promise<TipChoiceItem | undefined> {
    const tip = await this.load(bookingId);
    const { held } = this.getBooking(bookingId);
    const fate = findFate(unanswered, held);
    if (fate !== 'open') await this.keepUnanswered(bookingId);
    if (fate === 'lost') return undefined;
    if (fate !== 'taken') throw new Error(this.tellFate(fate));
    if (!held.option || isSameChoice(held.option, picked)) return tip;
    // The customer has picked another one since, and must not take that for paid.
    return withMessage(tip, this.nameChoice(held.option));
  }

  /**
   * Also one that another window has sent. It stays known here when that window has heard of it since: "Try again" would pay
   * it a second time.
   */
  private async findUnanswered(bookingId: Id): Promise<UnansweredTip | undefined> {
    const booking = this.getBooking(bookingId);
    const stored = await this.storage.get<UnansweredTip>(keyOf(bookingId)).catch(reportError);
    booking.unanswered = stored || booking.unanswered;
    const now = Date.now();
    // The clock was put right since.
    if (booking.unanswered && booking.unanswered.at > now)
      await this.keepUnanswered(bookingId, { ...booking.unanswered, at: now });
    return booking.unanswered;
  }

  private async keepUnanswered(bookingId: Id, unanswered?: UnansweredTip): Promise<void> {
    this.getBooking(bookingId).unanswered = unanswered;
    await this.storage.set(keyOf(bookingId), unanswered).catch(reportError);
  }

  private tellFate(fate: Exclude<Fate, 'taken'>): string {
    const { texts = {} } = this.configuration.configuration.value.tip ?? {};
    return texts[`last_tip_is_${fate}`] || fates[fate];
  }

  private nameChoice({ title, choice_items: [amount] = [] }: TipOption): string {
    const { texts } = this.configuration.configuration.value.tip ?? {};
    const { prefix = '', suffix = '' } = amount?.customize ?? {};
    const choice = amount ? `${prefix}${Number(amount.value)}${suffix}` : title;
    return `${texts?.earlier_tip_has_arrived || 'Your earlier tip has arrived after all'}: ${choice}`;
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

const fates = {
  open: "We can't tell yet whether your last tip has arrived. Please try again in two minutes.",
  lost: 'Your last tip has not arrived.',
  unknown: "We can't tell whether your last tip has arrived. If you send it again, you may pay twice.",
};

const keyOf = (bookingId: Id): string => `unanswered_tip_${bookingId}`;

const withMessage = (tip: TipChoiceItem, status_message: string): TipChoiceItem => ({
  ...tip,
  customize: { ...tip.customize, status_message },
});
