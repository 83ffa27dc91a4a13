import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { openAddress } from '#/Core/Frame/Helpers/openAddress';
import { ask } from '#/Core/Frame/Helpers/questions';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import {
  IMembershipRepositoryType,
  type CancelMembershipResult,
  type IMembershipRepository,
} from '#/Membership/Data/types';
import { MembershipConfig } from '#/Membership/MembershipConfig';
import { IGetUserUseCaseType, type IGetUserUseCase } from '#/Membership/types';
import { ICoordinatorServiceType, type ICancelMembershipUseCase, type ICoordinatorService } from '../types';

@injectable({
  dependencies: [
    IMembershipRepositoryType,
    ICoordinatorServiceType,
    ICoreCoordinatorServiceType,
    ILocalizationRepositoryType,
    IGetUserUseCaseType,
  ],
})
export class CancelMembershipUseCase implements ICancelMembershipUseCase {
  constructor(
    private readonly repository: IMembershipRepository,
    private readonly coordinatorService: ICoordinatorService,
    private readonly core: ICoreCoordinatorService,
    private readonly localization: ILocalizationRepository,
    /** Absent where the host gives none. */
    private readonly getUser?: IGetUserUseCase,
  ) {}

  async execute(reasons: ChoiceItem[]): Promise<CancelMembershipResult> {
    const result = await this.repository.cancelMembership(reasons).catch((error: unknown) => {
      // Nobody knows: the membership may be cancelled although the answer got lost.
      void this.updateCustomer();
      throw error;
    });
    this.coordinatorService.hideCancelMembership();
    // The page below tells of it already while the customer reads the answer.
    const update = this.updateCustomer();
    await this.tell(result.message);
    try {
      if (result.link) await openAddress(result.link, "Link can't be opened!");
    } catch (error) {
      const { message: description } = error as Error;
      this.core.showError({ description }).catch(reportError);
      throw error;
    } finally {
      await update;
    }
    return result;
  }

  private updateCustomer(): Promise<unknown> | undefined {
    return this.getUser?.execute(true).catch(reportError);
  }

  /** Completes when the customer has read it. */
  private tell(description: string): Promise<void> {
    const { value: texts } = this.localization.getComponentLocalization(
      MembershipConfig.moduleName,
      'cancel_membership_screen',
    );
    return ask(
      [{ type: 'primary', action: 'ok', text: texts.ok || 'OK', answer: undefined }],
      (interactions) => this.core.showPopUp({ title: texts.success || 'Success', description, interactions }),
      () => this.core.hidePopUp(),
    );
  }
}
