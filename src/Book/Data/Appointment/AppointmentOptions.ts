import { BookConfig } from '#/Book/BookConfig';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { parseString } from '#/Core/Frame/Helpers/serverTexts';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { getDurationsScale } from './getDurationsScale';
import { createDurations, createEnds, createTimes } from './timeLists';
import {
  NotRepeatRecurringOptionID,
  RepeatRecurringOptionID,
  type AppointmentLimits,
  type AppointmentTexts,
  type DurationOption,
  type DurationScale,
  type IAppointmentOptions,
  type RecurringOption,
  type TimeOption,
} from './types';

const DURATION_MESSAGE =
  'Please note that bookings are available only for durations of either %1$ or %2$. Kindly adjust the start time accordingly and try again.';

/** What the staff's editor of appointments offers. Customers never see it. */
export abstract class AppointmentOptions implements IAppointmentOptions {
  private step = 15;
  private scale: DurationScale | undefined;
  private readonly lists = {
    durations: new Observable<DurationOption[]>([]),
    times: new Observable<TimeOption[]>([]),
    starts: new Observable<TimeOption[]>([]),
    ends: new Observable<TimeOption[]>([]),
  };
  /** To write a hundred times is slow, and a customer's booking needs none: they wait for the first who asks. */
  private isListed = false;
  private readonly recurringOptions = new Observable<RecurringOption[]>([]);
  private readonly currencyCode = new Observable<string | undefined>('');
  private readonly dialingCode = new Observable('');

  constructor(
    { configuration }: IConfigurationRepository,
    private readonly localization: ILocalizationRepository,
  ) {
    configuration.observe(this, ({ pro }) => {
      this.currencyCode.next(pro?.settings?.currency_code);
      this.dialingCode.next(pro?.settings?.dialing_code || '');
    });
  }

  beginAppointment({ service, available_timeslots, recurring_options }: AppointmentLimits = {}): void {
    this.setDurationsScale(getDurationsScale(service));
    if (this.isListed || available_timeslots) this.setAvailableTimeslots(available_timeslots);
    this.setRecurringOptions(recurring_options);
  }

  setDurationStep(minutes: number): void {
    this.step = minutes;
    this.refreshOptions();
  }

  setDurationsScale(scale: DurationScale): DurationScale {
    return (this.scale = scale);
  }

  refreshOptions(): void {
    this.setAvailableTimeslots();
  }

  setAvailableTimeslots(starts?: readonly number[]): Observable<TimeOption[]> {
    this.isListed = true;
    const times = createTimes(this.step, starts);
    this.lists.durations.next(createDurations(this.step, this.scale));
    this.lists.starts.next(times.slice(0, -1));
    this.lists.ends.next(createEnds(times, this.step));
    return this.lists.times.next(times);
  }

  getTimeOptions(): Observable<TimeOption[]> {
    return this.get('times');
  }

  getFromTimeOptions(): Observable<TimeOption[]> {
    return this.get('starts');
  }

  getToTimeOptions(): Observable<TimeOption[]> {
    return this.get('ends');
  }

  getDurationOptions(): Observable<DurationOption[]> {
    return this.get('durations');
  }

  getMinDuration(): number {
    return this.step;
  }

  getDefaultMinDuration(): number {
    return 2 * this.step;
  }

  getMaxDuration(): number {
    return this.getDurationOptions().value.at(-1)?.id ?? 0;
  }

  getDurationMessage(): string {
    const durations = this.getDurationOptions().value;
    if (!durations.length || !(this.scale?.min || this.scale?.max)) return '';
    const titles = [durations[0]!.title, durations.at(-1)!.title];
    return parseString(this.getBookAppointmentLocalization().duration_message || DURATION_MESSAGE, titles);
  }

  getRecurringOptions(): Observable<RecurringOption[]> {
    return this.recurringOptions;
  }

  setRecurringOptions(options: readonly RecurringOption[] = []): Observable<RecurringOption[]> {
    return this.recurringOptions.next([this.getNotRepeatRecurringOption(), ...options]);
  }

  getRepeatRecurringOption(title?: string): RecurringOption {
    return { id: RepeatRecurringOptionID, title: title || this.getBookAppointmentLocalization().repeat || 'Regular' };
  }

  getNotRepeatRecurringOption(): RecurringOption {
    const { does_not_repeat } = this.getBookAppointmentLocalization();
    return { id: NotRepeatRecurringOptionID, title: does_not_repeat || "Doesn't repeat" };
  }

  getBookAppointmentLocalization(): AppointmentTexts {
    const texts = this.localization.getComponentLocalization(BookConfig.moduleName, 'book_appointment').value;
    return {
      ...texts,
      warning: texts.warning || 'Warning',
      warning_error: texts.warning_error || 'You can continue later!',
    };
  }

  getCurrencyCode(): Observable<string | undefined> {
    return this.currencyCode;
  }

  getDialingCode(): Observable<string> {
    return this.dialingCode;
  }

  private get<Name extends keyof typeof this.lists>(name: Name): (typeof this.lists)[Name] {
    if (!this.isListed) this.refreshOptions();
    return this.lists[name];
  }
}
