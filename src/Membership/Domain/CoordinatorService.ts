import { injectable } from '#/Core/Frame/Container/injectable';
import { IPayloadRepositoryType, type IPayloadRepository } from '#/Core/Frame/Contracts/payload';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { whileHere } from '#/Core/Frame/Navigation/whileHere';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { ReferralLink } from '../Data/referralLink';
import { IMembershipEventsRepositoryType, type IMembershipEventsRepository, type Slide } from '../Data/types';
import { MembershipConfig } from '../MembershipConfig';
import { IAuthorizeUseCaseType, type IAuthorizeUseCase, type MembershipPayload } from '../types';
import {
  ICoordinatorType,
  IGetCancelMembershipChoiceItemsUseCaseType,
  IGetMembershipDetailsUseCaseType,
  IPrepareInviteUseCaseType,
  IPrepareOfferUseCaseType,
  type ICoordinator,
  type ICoordinatorService,
  type IGetCancelMembershipChoiceItemsUseCase,
  type IGetMembershipDetailsUseCase,
  type IPrepareUseCase,
} from './types';

/** Every start of the application needs it: what its operations work with is loaded by the first of them. */
@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorType,
    IPrepareOfferUseCaseType,
    IGetMembershipDetailsUseCaseType,
    IPrepareInviteUseCaseType,
    IGetCancelMembershipChoiceItemsUseCaseType,
    IMembershipEventsRepositoryType,
    IPayloadRepositoryType,
    IAuthorizeUseCaseType,
  ],
})
export class CoordinatorService implements ICoordinatorService {
  /** Those who have opened the offer go on by these: the start, and what needs a member. They stay as long as it does. */
  private readonly waiting = new Set<() => void>();
  private readonly externalScreens = new Observable<readonly ScreenDefinition[]>([]);

  constructor(
    private readonly coordinator: ICoordinator,
    private readonly prepareOffer: IPrepareUseCase,
    private readonly getDetails: IGetMembershipDetailsUseCase,
    private readonly prepareInvite: IPrepareUseCase,
    private readonly getReasons: IGetCancelMembershipChoiceItemsUseCase,
    private readonly events: Pick<IMembershipEventsRepository, 'sendDidDismissMembership'>,
    payloads: Pick<IPayloadRepository, 'getPayload'>,
    private readonly authorize?: IAuthorizeUseCase,
  ) {
    payloads.getPayload(MembershipConfig.moduleName).observe(this, (payload) => {
      this.externalScreens.next((payload as Partial<MembershipPayload> | undefined)?.screens ?? []);
    });
  }

  getExternalScreens(): Observable<readonly ScreenDefinition[]> {
    return this.externalScreens;
  }

  getReferralLink(): string {
    return ReferralLink;
  }

  getIsShowedMembership(): boolean {
    return this.coordinator.getIsShowedMembership();
  }

  async showMembership(reset?: boolean): Promise<string> {
    const pictures = this.prepareOffer.execute();
    if (!reset) return this.openWith(pictures, () => this.openOffer());
    // The start of the application has no other way on.
    await pictures;
    return this.openOffer(reset);
  }

  async finishMembership(): Promise<void> {
    for (const goOn of this.waiting) goOn();
    // Only the host that has placed it can take it away.
    if (this.coordinator.isOfferPlaced(this.waiting.size > 0)) this.events.sendDidDismissMembership();
  }

  hideMembership(): string {
    return this.coordinator.hideMembership();
  }

  navigateToMembership(): Promise<string> {
    return this.openWith(this.getDetails.execute(), () => this.coordinator.navigateToMembership());
  }

  navigateToInviteAndEarn(): Promise<string> {
    return this.openWith(this.prepareInvite.execute(), () => this.coordinator.navigateToInviteAndEarn());
  }

  navigateToCredits(): Promise<string> {
    return this.coordinator.navigateToCredits();
  }

  showSlideshow(slides: Slide[]): Promise<string> {
    return this.coordinator.showSlideshow(slides);
  }

  hideSlideshow(): string {
    return this.coordinator.hideSlideshow();
  }

  dismiss(): string {
    return this.coordinator.dismiss();
  }

  navigateToCancelMembership(): Promise<string> {
    return this.openWith(this.getReasons.execute(), () => this.coordinator.navigateToCancelMembership());
  }

  hideCancelMembership(): void {
    this.coordinator.hideCancelMembership();
  }

  private async openOffer(reset?: boolean): Promise<string> {
    await this.coordinator.showMembership(reset);
    await this.whenOfferEnds();
    return this.coordinator.getCurrentRoute();
  }

  /** The screen opens with what it shows, unless the customer has gone elsewhere meanwhile. */
  private async openWith(loading: Promise<unknown>, open: () => Promise<string>): Promise<string> {
    const isHere = await whileHere(
      this.coordinator,
      loading.then(() => true),
    );
    return isHere ? open() : this.coordinator.getCurrentRoute();
  }

  /** By an answer, or by a link or a sign-out that has replaced it. The sign-in before a purchase may do so for a while. */
  private whenOfferEnds(): Promise<void> {
    return new Promise((resolve) => {
      const stop = this.coordinator.onRouteChange(() => {
        if (this.getIsShowedMembership() || this.authorize?.getIsShowedAuthorized()) return;
        stop();
        this.waiting.delete(resolve);
        resolve();
      });
      this.waiting.add(resolve);
    });
  }
}
