import { getDurationsScale } from '#/Book/Data/Appointment/getDurationsScale';
import { createDuration, createTime, DAY } from '#/Book/Data/Appointment/timeLists';
import {
  IBookRepositoryType,
  type BookAppointment,
  type DurationOption,
  type IBookRepository,
  type TimeOption,
} from '#/Book/Data/Appointment/types';
import { IBookConfigurationRepositoryType, type IBookConfigurationRepository } from '#/Book/Data/types';
import type { BookableService } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorType, type ICoordinator } from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IUpdateBookAppointmentUseCase } from './types';

type Patch = Partial<BookAppointment>;

/** Start, end and duration depend on one another: what the staff has not chosen follows what they have. */
@injectable({ dependencies: [IBookRepositoryType, IBookConfigurationRepositoryType, ICoordinatorType] })
export class UpdateBookAppointmentUseCase implements IUpdateBookAppointmentUseCase {
  constructor(
    private readonly repository: Pick<IBookRepository, 'getForm' | 'updateBookAppointment'>,
    private readonly options: IBookConfigurationRepository,
    private readonly coordinator: Pick<ICoordinator, 'showToast'>,
  ) {}

  execute(patch: Patch): Observable<BookAppointment> {
    return this.repository.updateBookAppointment(this.complete(patch));
  }

  private complete(patch: Patch): Patch {
    const { duration, from, to, price, service } = patch;
    if (duration) return this.changeDuration(patch, duration);
    if (from) return this.changeStart(patch, from);
    if (to) return this.changeEnd(patch, to);
    if (price) return { ...patch, price: shorten(price) };
    if (service) return this.changeService(patch, service);
    return patch;
  }

  private changeDuration(patch: Patch, duration: DurationOption): Patch {
    const { form } = this;
    // The host has not told when the appointment begins: that stays as it is.
    if (form.id !== undefined && !form.from && !patch.from) return patch;
    const from = patch.from ?? form.from ?? this.options.getTimeOptions().value[0];
    const to = from && this.findTime(from.id + duration.id);
    // One that does not fit into the day is refused.
    return to ? { ...patch, from, to } : { ...patch, duration: form.duration };
  }

  private changeStart(patch: Patch, from: TimeOption): Patch {
    const { form } = this;
    const end = patch.to ?? form.to;
    const length = end ? end.id - from.id : 0;
    if (length <= 0) {
      // It is moved, and lasts as long as before, also when nobody could choose that now.
      const shortest = end ? this.options.getMinDuration() : this.options.getDefaultMinDuration();
      return this.endAfter(from, patch, form.duration ?? this.getDuration(shortest));
    }
    if (length <= this.options.getMaxDuration()) return this.endAfter(from, patch, this.getDuration(length));
    this.showMaxDurationError();
    return form;
  }

  private changeEnd(patch: Patch, to: TimeOption): Patch {
    const { from, duration } = this.form;
    if (!from) {
      return this.beginBefore(to, patch, duration ?? this.getDuration(this.options.getDefaultMinDuration()));
    }
    const length = to.id - from.id;
    if (length <= 0) return this.beginBefore(to, patch, this.getDuration(this.options.getMinDuration()));
    if (length <= this.options.getMaxDuration()) return { ...patch, duration: this.findDuration(length) };
    this.showMaxDurationError();
    return this.beginBefore(to, patch, this.options.getDurationOptions().value.at(-1));
  }

  private changeService(patch: Patch, service: BookableService): Patch {
    const { min, max } = getDurationsScale(service);
    const scale = this.options.setDurationsScale({ min, max: max > 0 ? max : DAY });
    this.options.refreshOptions();
    const duration = this.form.duration?.id ?? 0;
    const isPossible = scale.min! <= duration && duration <= scale.max!;
    return {
      ...patch,
      ...(!isPossible && { duration: undefined }),
      duration_message: this.options.getDurationMessage(),
    };
  }

  private get form(): BookAppointment {
    return this.repository.getForm().value;
  }

  private endAfter(from: TimeOption, patch: Patch, duration?: DurationOption): Patch {
    return { ...patch, duration, ...(duration && { to: this.findTime(from.id + duration.id) }) };
  }

  private beginBefore(to: TimeOption, patch: Patch, duration?: DurationOption): Patch {
    return { ...patch, duration, ...(duration && { from: this.findTime(to.id - duration.id) }) };
  }

  private findTime(minute: number): TimeOption | undefined {
    const listed = this.options.getTimeOptions().value.find(({ id }) => id === minute);
    return listed ?? (this.isOffTheLists && minute >= 0 ? createTime(minute) : undefined);
  }

  private findDuration(minutes: number): DurationOption | undefined {
    const durations = this.options.getDurationOptions().value;
    const isPossible = minutes > (durations[0]?.id ?? Infinity) && minutes < this.options.getMaxDuration();
    const listed = durations.find(({ id }) => id === minutes);
    return listed ?? (this.isOffTheLists && isPossible ? createDuration(minutes) : undefined);
  }

  private getDuration(minutes: number): DurationOption | undefined {
    return this.findDuration(minutes) ?? this.options.getDurationOptions().value[0];
  }

  /** An appointment from ten past nine could neither be made longer nor moved if all had to be on the lists. */
  private get isOffTheLists(): boolean {
    const { from, to } = this.form;
    const lacks = (list: TimeOption[], time?: TimeOption) => !!time && !list.some(({ id }) => id === time.id);
    return lacks(this.options.getFromTimeOptions().value, from) || lacks(this.options.getToTimeOptions().value, to);
  }

  private showMaxDurationError(): void {
    const text = `Max duration is ${this.options.getMaxDuration()} minutes!`;
    this.coordinator.showToast({ type: 'error', text }).catch(reportError);
  }
}

/** The price as it was typed, without more than two decimals and needless noughts. */
function shorten(price: string | number): string | number {
  const rounded = Number(price).toFixed(2);
  return rounded !== 'NaN' && String(price).length > rounded.length ? rounded : price;
}
