/*
 * Loads class events from the server, enrolls and unenrolls the customer, and holds the latest
 * class in one observable. Loading and both changes end in the same step, which adds a start date
 * and publishes the class, so observers see a change of place without asking again. Texts follow
 * the configuration, and a change of session empties the held class.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IConfigurationRepositoryType,
  type IConfigurationRepository,
  type ImageReference,
} from '#/Core/Frame/Contracts/configuration';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { Id } from '../types';
import type { ClassEvent, ClassEventTexts, IClassEventsRepository } from './types';

const defaultTexts: ClassEventTexts = {
  successful_enroll_title: 'Congratulations!',
  successful_enroll_description: 'You have enrolled!',
  successful_unenroll_title: 'Unenrolled',
  successful_unenroll_description: 'You have unenrolled.',
  deny: 'No',
  accept: 'Yes',
  people: 'people',
  hour: 'hour',
  hours: 'hours',
  min: 'min',
  mins: 'mins',
  h: 'h',
};

@injectable({
  type: 'singleton',
  dependencies: [IAPIHTTPDataSourceType, IConfigurationRepositoryType, IAuthRepositoryType],
})
export class ClassEventsRepository implements IClassEventsRepository {
  /**
   * Room for one class only: loading another replaces it for everyone who observes it.
   */
  readonly classEvent = new Observable<ClassEvent | undefined>();
  private readonly texts = new Observable(defaultTexts);

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly configuration: IConfigurationRepository,
    session: IAuthRepository,
  ) {
    // The held class says whether the former customer has a place.
    session.onSessionChange(this, () => this.classEvent.next(undefined));
    configuration.configuration.observe(this, ({ application }) => {
      // Built from the defaults each time, so a text that a later configuration drops returns to
      // its default.
      this.texts.next({ ...defaultTexts, ...application?.components?.class_event });
    });
  }

  getClassEventLocalization(): Observable<ClassEventTexts> {
    return this.texts;
  }

  getClassEventAssets(): Array<ImageReference | undefined> {
    const { participants_count_url, starts_at_url, duration_url } =
      this.configuration.configuration.value.application?.assets?.images ?? {};
    // Callers tell the pictures apart by position, so a missing one stays as undefined in its
    // place.
    return [participants_count_url, starts_at_url, duration_url];
  }

  getClassEventSync(id: Id): ClassEvent | null {
    const { value } = this.classEvent;
    // Null also when another class is held, so a screen does not get the wrong one.
    return value && isSameId(value.id, id) ? value : null;
  }

  async getClassEvent(id: Id, force?: boolean): Promise<Observable<ClassEvent | undefined>> {
    // With class 5 held, asking for 5 sends no request, while asking for 6 does and then replaces
    // 5. With force the server is asked in both cases.
    if (!force && this.getClassEventSync(id)) return this.classEvent;
    const { data } = await this.api.get<ClassEvent>({ path: serverPath`events/${id}` });
    // Thrown before anything is published, so the class held so far stays.
    if (!data) throw new Error('Class event is not found!');
    return this.hold(data);
  }

  enroll(id: Id): Promise<Observable<ClassEvent | undefined>> {
    return this.change(id, serverPath`events/${id}/enroll`);
  }

  unenroll(id: Id): Promise<Observable<ClassEvent | undefined>> {
    return this.change(id, serverPath`events/${id}/unenroll`);
  }

  private async change(id: Id, path: string): Promise<Observable<ClassEvent | undefined>> {
    const { data } = await this.api.post<ClassEvent>({ path, params: { expand: ['all.all.all.all'] } });
    // When the answer carries no class, it is loaded again. The force matters: without it the held
    // class would come back as it was before the change.
    return data ? this.hold(data) : this.getClassEvent(id, true);
  }

  private hold(event: ClassEvent): Observable<ClassEvent | undefined> {
    const date = Date.create(event.starts_at ?? null, 'unix');
    // Publishes a copy with the date added and leaves the server's object as it was. An invalid
    // date becomes undefined, so readers need only check whether starts_at_date is there.
    return this.classEvent.next({ ...event, starts_at_date: date.isValid() ? date : undefined });
  }
}
