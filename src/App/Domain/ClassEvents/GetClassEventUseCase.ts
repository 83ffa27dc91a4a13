/*
 * Holds what the screen of one class shows: the class, its badges, its button, and whether it is
 * loading or has failed. `execute` publishes what is known at once and loads in the background;
 * then the state follows the repository, so a change made by pressing the button shows up without
 * another call. A new session or time zone also refreshes it. Loading has ended when `loading`
 * turns false, with `error` set if it failed.
 */
import { IClassEventsRepositoryType, type ClassEvent, type IClassEventsRepository } from '#/App/Data/ClassEvents/types';
import type { Id } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { getNewTimeZone } from '#/Core/Frame/Dates/timeZone';
import { formatDate } from '#/Core/Frame/Helpers/serverTexts';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { Handle } from '#/Core/Frame/Observables/ownership';
import { runOnBackground } from '#/Core/Frame/Timing/runOnBackground';
import {
  IGetDefaultDatetimeFormattingUseCaseType,
  type IGetDefaultDatetimeFormattingUseCase,
} from '../Templates/types';
import { formatDuration } from './formatDuration';
import {
  IPressClassEventUseCaseType,
  type ClassEventBadge,
  type ClassEventInteraction,
  type ClassEventState,
  type IGetClassEventUseCase,
  type IPressClassEventUseCase,
  type PreparedClassEvent,
} from './types';

@injectable({
  dependencies: [
    IClassEventsRepositoryType,
    IPressClassEventUseCaseType,
    IGetDefaultDatetimeFormattingUseCaseType,
    IAuthRepositoryType,
  ],
})
export class GetClassEventUseCase implements IGetClassEventUseCase {
  readonly state = new Observable<ClassEventState>({ loading: false, data: null });
  private following: Handle | undefined;

  constructor(
    private readonly repository: IClassEventsRepository,
    private readonly press: IPressClassEventUseCase,
    private readonly getDefaultDatetimeFormatting: IGetDefaultDatetimeFormattingUseCase,
    session: IAuthRepository,
  ) {
    session.onSessionChange(this, () => {
      const { data } = this.state.value;
      if (!data) return;
      // The next customer must not read that they have the place of the one before.
      this.state.update({ data: { ...data, interactions: [] } });
      this.execute(data.id, true);
    });
    // Badges hold dates that are already formatted, so they are built again from the class on
    // show, without a request.
    getNewTimeZone().observe(this, () => {
      const { data } = this.state.value;
      if (data) this.state.update({ data: this.prepare(data) });
    });
  }

  execute(id: Id, force?: boolean): Observable<ClassEventState> {
    const held = this.repository.getClassEventSync(id);
    // What is on show stays during a reload. Only an empty state takes the repository's copy, if
    // there is one.
    const data = this.state.value.data ?? (held && this.prepare(held));
    // The whole value is replaced, which also drops the error of an earlier attempt.
    this.state.next({ loading: true, data });
    void runOnBackground(() => this.load(id, force));
    return this.state;
  }

  private async load(id: Id, force?: boolean): Promise<void> {
    try {
      await this.repository.getClassEvent(id, force);
      // The loaded class is not copied here: the observer that `follow` sets up puts it in the
      // state, so this has to come before loading is ended.
      this.follow(id);
      this.state.update({ loading: false });
    } catch (error) {
      // `update` leaves `data` alone, so a failed reload still shows the class beside the error.
      this.state.update({ loading: false, error: error as Error });
    }
  }

  /** The repository goes on to other classes: this one stays as it was last. */
  private follow(id: Id): void {
    // Without this, each `execute` would leave one more observer behind.
    this.following?.unsubscribe();
    this.following = this.repository.classEvent.observe(this, () => {
      const event = this.repository.getClassEventSync(id);
      if (event) this.state.update({ data: this.prepare(event), error: undefined });
    });
  }

  private prepare(event: ClassEvent): PreparedClassEvent {
    return { ...event, badges: this.getBadges(event), interactions: this.getInteractions(event) };
  }

  /**
   * One button at most. A `cta_button` with a title but no action, such as "Full", gives none. The
   * press receives the class as it was when the button was prepared.
   */
  private getInteractions(event: ClassEvent): ClassEventInteraction[] {
    const { title, subtitle, action } = event.cta_button ?? {};
    if (!action) return [];
    return [{ type: 'primary', action: action.type, text: title, subtitle, onPress: () => this.press.execute(event) }];
  }

  private getBadges({ participants_count, starts_at_date, duration, datetime_formatting }: ClassEvent) {
    const texts = this.repository.getClassEventLocalization().value;
    const formatting = datetime_formatting ?? this.getDefaultDatetimeFormatting.execute().value;
    const badges: ClassEventBadge[] = [];
    // The type is checked rather than the truth of the value, so that 0 still gives "0 people".
    if (typeof participants_count === 'number')
      badges.push({ id: 'participants_count', title: `${participants_count} ${texts.people}` });
    // A class whose start gives no date simply has no such badge.
    if (starts_at_date)
      badges.push({ id: 'starts_at', title: formatDate(starts_at_date, { datetime_formatting: formatting }) });
    if (typeof duration === 'number') badges.push({ id: 'duration', title: formatDuration(duration, texts) });
    return badges;
  }
}
