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

interface KnownBooking {
  /** The server has a tip of it. */
  isTipped?: boolean;
  /** The last tip went out, and no answer came: the server may have taken it. */
  isUnanswered?: boolean;
}

@injectable({
  type: 'singleton',
  dependencies: [IAPIHTTPDataSourceType, IConfigurationRepositoryType, IAuthRepositoryType],
})
export class TipRepository implements ITipRepository {
  readonly tip = new Observable<TipChoiceItem>();
  /** What the server has said of bookings, by their ids as texts. */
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
    this.bookings.set(String(bookingId), { isTipped: tip.customize?.tipped });
    return tip;
  }

  async sendTip(bookingId: Id, option: TipOption): Promise<string> {
    const thanks = await this.findThanks(bookingId, option);
    if (thanks) return thanks;
    const choice_items = parseChoiceItems([option]);
    const path = serverPath`bookings/${bookingId}/tip`;
    try {
      const { success } = await this.api.post({ path, params: {}, data: { choice_items } });
      this.bookings.set(String(bookingId), { isTipped: true });
      return success?.[0]?.message || THANKS;
    } catch (error) {
      const isUnanswered = isUnreachable((error as { code?: unknown }).code);
      this.bookings.set(String(bookingId), { ...this.bookings.get(String(bookingId)), isUnanswered });
      throw error;
    }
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

  /** Of a tip that the server has taken though its answer got lost: a second one would be paid as well. */
  private async findThanks(bookingId: Id, option: TipOption): Promise<string | undefined> {
    const { isUnanswered, isTipped: hadTip } = this.bookings.get(String(bookingId)) ?? {};
    if (!isUnanswered) return undefined;
    const { customize, choice_items } = await this.getTip(bookingId);
    const isTaken = customize?.tipped && (!hadTip || isSameChoice(findChosen(choice_items), option));
    return isTaken ? customize.status_message || THANKS : undefined;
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

/** Of a further tip alone the server's record tells whether it is there: it holds the last one. */
function isSameChoice(held: TipOption | undefined, sent: TipOption): boolean {
  const amounts = ({ choice_items = [] }: TipOption) => choice_items.map(({ value }) => Number(value)).join();
  return !!held && isSameId(held.id, sent.id) && amounts(held) === amounts(sent);
}
