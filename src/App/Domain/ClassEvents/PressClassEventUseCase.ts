import { IClassEventsRepositoryType, type ClassEvent, type IClassEventsRepository } from '#/App/Data/ClassEvents/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { formatDate, parseString } from '#/Core/Frame/Helpers/serverTexts';
import { whileHere } from '#/Core/Frame/Navigation/whileHere';
import {
  ILinkServiceType,
  IRequireSignInUseCaseType,
  type ILinkService,
  type IRequireSignInUseCase,
} from '../Routing/types';
import {
  IAppEventsServiceType,
  ICoordinatorType,
  IGetDefaultDatetimeFormattingUseCaseType,
  type IAppEventsService,
  type ICoordinator,
  type IGetDefaultDatetimeFormattingUseCase,
} from '../types';
import type { IPressClassEventUseCase } from './types';

@injectable({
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

  async execute(event: ClassEvent, onStart?: () => void, onEnd?: () => void): Promise<void> {
    const { type, deep_link: link } = event.cta_button?.action ?? {};
    if (type === 'enroll' || type === 'unenroll') return this.change(type, event, onStart, onEnd);

    if (type === 'join') this.eventsService.sendJoinEvent(event).catch(reportError);
    if (!link) throw new Error(`Invalid action (${type})!`);
    onStart?.();
    // What has opened may take the customer any time, and the class waits below it.
    await whileHere(this.coordinator, this.linkService.openDeepLink(link));
    onEnd?.();
  }

  private async change(
    type: 'enroll' | 'unenroll',
    event: ClassEvent,
    onStart?: () => void,
    onEnd?: () => void,
  ): Promise<void> {
    // A double press would ask twice, and the second question would wait behind the first.
    if (this.isAsking) return;
    this.isAsking = true;
    const isAccepted = await this.ask(type, event).finally(() => (this.isAsking = false));
    if (!isAccepted || !(await this.requireSignIn.execute())) return;
    onStart?.();
    try {
      await this.repository[type](event.id);
    } catch (error) {
      // It is not what the customer saw any more: full, or they have had a place since before they signed in.
      await this.repository.getClassEvent(event.id, true).catch(() => undefined);
      throw error;
    }
    onEnd?.();
    const sent =
      type === 'enroll' ? this.eventsService.sendEnrollEvent(event) : this.eventsService.sendUnenrollEvent(event);
    sent.catch(reportError);
    const texts = this.repository.getClassEventLocalization().value;
    await this.coreCoordinatorService.showPopUp({
      title: texts[`successful_${type}_title`],
      description: texts[`successful_${type}_description`],
    });
  }

  private ask(type: 'enroll' | 'unenroll', event: ClassEvent): Promise<boolean> {
    const datetime_formatting = event.datetime_formatting ?? this.getDefaultDatetimeFormatting.execute().value;
    const fill = (text?: string) => parseString(text, event.placeholders, { datetime_formatting });
    const { title, description } = event.cta_button?.alert ?? {};
    const start = event.starts_at_date && ` starting at ${formatDate(event.starts_at_date, { datetime_formatting })}`;
    const questions = {
      enroll: `Do you want to enroll in ${fill(event.title)}${start ?? ''}?`,
      unenroll: `Are you sure you want to unenroll from ${fill(event.title)}?`,
    };
    const { deny, accept } = this.repository.getClassEventLocalization().value;
    return new Promise((resolve, reject) => {
      const answer = (isAccepted: boolean) => () => {
        this.coreCoordinatorService.hidePopUp();
        resolve(isAccepted);
      };
      const popUp = {
        title: fill(title) || `${type.charAt(0).toUpperCase()}${type.slice(1)}`,
        description: fill(description) || questions[type],
        interactions: [
          { action: 'no', type: 'tertiary', text: deny, onPress: answer(false) },
          { action: 'yes', type: 'primary', text: accept, onPress: answer(true) },
        ],
      };
      this.coreCoordinatorService.showPopUp(popUp).catch(reject);
    });
  }
}
