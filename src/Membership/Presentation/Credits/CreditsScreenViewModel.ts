import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import type { CreditExplain } from '#/Membership/Data/types';
import {
  IGetAvailableCreditsUseCaseType,
  IGetCreditActivitiesUseCaseType,
  IGetCreditsExplainsUseCaseType,
  INavigateToInviteUseCaseType,
  INavigateToMembershipUseCaseType,
  IShowSlideshowUseCaseType,
  type IGetAvailableCreditsUseCase,
  type IGetCreditActivitiesUseCase,
  type IGetCreditsExplainsUseCase,
  type INavigateUseCase,
  type IShowSlideshowUseCase,
} from '#/Membership/Domain/types';
import { createPart, followCustomer } from '../followCustomer';
import type { CreditsScreenViewData, ICreditsScreenViewModel } from './types';

@injectable({
  dependencies: [
    INavigateToInviteUseCaseType,
    IGetAvailableCreditsUseCaseType,
    IGetCreditActivitiesUseCaseType,
    INavigateToMembershipUseCaseType,
    IGetCreditsExplainsUseCaseType,
    IShowSlideshowUseCaseType,
    ICoreCoordinatorServiceType,
    IAuthRepositoryType,
    ILocalizationRepositoryType,
  ],
})
export class CreditsScreenViewModel extends ViewModel<CreditsScreenViewData> implements ICreditsScreenViewModel {
  constructor(
    private readonly navigateToInvite: INavigateUseCase,
    getAvailableCredits: IGetAvailableCreditsUseCase,
    getCreditActivities: IGetCreditActivitiesUseCase,
    private readonly navigateToMembership: INavigateUseCase,
    getCreditsExplains: IGetCreditsExplainsUseCase,
    private readonly showSlideshow: IShowSlideshowUseCase,
    core: ICoreCoordinatorService,
    session: IAuthRepository,
    localization: ILocalizationRepository,
  ) {
    super({
      availableCredits: 0,
      availableCreditsFormatted: '',
      explains: [],
      loading: false,
      error: '',
    });
    followCustomer(this, core, session, localization, [
      createPart(this, getAvailableCredits, ({ total, totalFormatted }) =>
        this.updateViewData({ availableCredits: total, availableCreditsFormatted: totalFormatted }),
      ),
      createPart(this, getCreditActivities, (creditActivities) => this.updateViewData({ creditActivities })),
    ]);
    void getCreditsExplains.execute().then((loaded) => {
      loaded.observe(this, (explains) => this.updateViewData({ explains }));
    });
  }

  readonly getCredits = (): Promise<void> => unlessLoading(this, () => this.navigateToInvite.execute());
  readonly joinToTheClub = (): Promise<void> => unlessLoading(this, () => this.navigateToMembership.execute());
  readonly onExplain = ({ slides }: CreditExplain): Promise<void> =>
    unlessLoading(this, () => this.showSlideshow.execute(slides));
  readonly onDismissError = (): void => this.updateViewData({ error: '' });
}
