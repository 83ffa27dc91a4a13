/*
 * Carries out what the button of a class asks for. Enrolling and unenrolling go through a
 * question, then a sign-in if needed, then the request, and end with an analytics event and a
 * message; other actions open their link. While the request or the link is being worked on, the id
 * of the class stands in `underWay`, for screens to show that they wait. Failures of the request
 * or the link reach the caller, while failures of analytics are only reported.
 */
import { IClassEventsRepositoryType, type ClassEvent, type IClassEventsRepository } from '#/App/Data/ClassEvents/types';
import type { Id } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { askToConfirm } from '#/Core/Frame/Helpers/questions';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { formatDate, parseString } from '#/Core/Frame/Helpers/serverTexts';
import { whileHere } from '#/Core/Frame/Navigation/whileHere';
import { Observable } from '#/Core/Frame/Observables/Observable';
import {
  ILinkServiceType,
  IRequireSignInUseCaseType,
  type ILinkService,
  type IRequireSignInUseCase,
} from '../Routing/types';
import {
  IGetDefaultDatetimeFormattingUseCaseType,
  type IGetDefaultDatetimeFormattingUseCase,
} from '../Templates/types';
import { IAppEventsServiceType, ICoordinatorType, type IAppEventsService, type ICoordinator } from '../types';
import type { IPressClassEventUseCase } from './types';

@injectable({
  // A class can be opened anew while its request runs.
  type: 'singleton',
  dependencies: [
    IClassEventsRepositoryType,
    ICoreCoordinatorServiceType,
    IRequireSignInUseCaseType,
    IAppEventsServiceType,
    IGetDefaultDatetimeFormattingUseCaseType,
    ICoordinatorType,
    ILinkServiceType,
  ],
})
export class PressClassEventUseCase implements IPressClassEventUseCase {
  /**
   * Each change publishes a new array instead of altering the old one.
   */
  readonly underWay = new Observable<readonly Id[]>([]);
  /**
   * True only while the question is open. It is shared by all classes, since there is one
   * instance.
   */
  private isAsking = false;

  constructor(
    private readonly repository: IClassEventsRepository,
    private readonly coreCoordinatorService: ICoreCoordinatorService,
    private readonly requireSignIn: IRequireSignInUseCase,
    private readonly eventsService: IAppEventsService,
    private readonly getDefaultDatetimeFormatting: IGetDefaultDatetimeFormattingUseCase,
    private readonly coordinator: ICoordinator,
    private readonly linkService: ILinkService,
  ) {}

  async execute(event: ClassEvent): Promise<void> {
    const { type, deep_link: link } = event.cta_button?.action ?? {};
    if (type === 'enroll' || type === 'unenroll') return this.change(type, event);

    // Not awaited, so analytics cannot hold up the link. The event goes out before the link is
    // checked: a join without a link is still counted, then throws.
    if (type === 'join') this.eventsService.sendJoinEvent(event).catch(reportError);
    if (!link) throw new Error(`Invalid action (${type})!`);
    // What has opened may take the customer any time, and the class waits below it.
    await this.cover(event.id, () => whileHere(this.coordinator, this.linkService.openDeepLink(link)));
  }

  private async change(type: 'enroll' | 'unenroll', event: ClassEvent): Promise<void> {
    // A double press would ask twice, and the second question would wait behind the first.
    if (this.isAsking) return;
    this.isAsking = true;
    // The flag is reset even when asking fails; otherwise no later press would get a question.
    const isAccepted = await this.ask(type, event).finally(() => (this.isAsking = false));
    // The question comes before the sign-in, so a guest who declines is not asked to sign in.
    // Either refusal ends the press quietly.
    if (!isAccepted || !(await this.requireSignIn.execute())) return;
    // A failed request throws here, which skips the event and the success message below.
    await this.cover(event.id, () => this.send(type, event.id));
    const sent =
      type === 'enroll' ? this.eventsService.sendEnrollEvent(event) : this.eventsService.sendUnenrollEvent(event);
    sent.catch(reportError);
    const texts = this.repository.getClassEventLocalization().value;
    await this.coreCoordinatorService.showPopUp({
      title: texts[`successful_${type}_title`],
      description: texts[`successful_${type}_description`],
    });
  }

  private async send(type: 'enroll' | 'unenroll', id: Id): Promise<void> {
    try {
      // The action's type is also the name of the repository's method: "enroll" calls
      // `repository.enroll(id)`.
      await this.repository[type](id);
    } catch (error) {
      // The class is not what the customer saw any more: it is full, or they have had a place since before they signed
      // in.
      await this.repository.getClassEvent(id, true).catch(() => undefined);
      // The reload's own failure is swallowed above, so the caller learns why the request was
      // refused.
      throw error;
    }
  }

  private async cover(id: Id, work: () => Promise<unknown>): Promise<void> {
    this.underWay.next([...this.underWay.value, id]);
    try {
      await work();
    } finally {
      // Runs after failures too, or the class would seem to wait forever. Ids may be numbers or
      // strings, hence `isSameId`.
      this.underWay.next(this.underWay.value.filter((one) => !isSameId(one, id)));
    }
  }

  private ask(type: 'enroll' | 'unenroll', event: ClassEvent): Promise<boolean> {
    const datetime_formatting = event.datetime_formatting ?? this.getDefaultDatetimeFormatting.execute().value;
    const fill = (text?: string) => parseString(text, event.placeholders, { datetime_formatting });
    const { title, description } = event.cta_button?.alert ?? {};
    // Stays undefined without a start date, and the question then ends after the title.
    const start = event.starts_at_date && ` starting at ${formatDate(event.starts_at_date, { datetime_formatting })}`;
    const questions = {
      enroll: `Do you want to enroll in ${fill(event.title)}${start ?? ''}?`,
      unenroll: `Are you sure you want to unenroll from ${fill(event.title)}?`,
    };
    // The spread comes first so that the title and description below win over localized texts of
    // the same name. An alert text that is missing or comes out empty falls back to the built-in
    // one: "unenroll" gives the title "Unenroll".
    return askToConfirm(this.coreCoordinatorService, {
      ...this.repository.getClassEventLocalization().value,
      title: fill(title) || `${type.charAt(0).toUpperCase()}${type.slice(1)}`,
      description: fill(description) || questions[type],
    });
  }
}
