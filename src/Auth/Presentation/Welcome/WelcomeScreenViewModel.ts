import {
  ICoordinatorServiceType,
  IGetSocialProvidersUseCaseType,
  IGetWelcomeInteractionsUseCaseType,
  ILoadRegionUseCaseType,
  type ICoordinatorService,
  type IGetSocialProvidersUseCase,
  type IGetWelcomeInteractionsUseCase,
  type ILoadRegionUseCase,
} from '#/Auth/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import { IGetSelectedProfileUseCaseType, type IGetSelectedProfileUseCase } from '#/Core/Frame/Contracts/session';
import { waitTimeout } from '#/Core/Frame/Helpers/waitTimeout';
import type { IWelcomeScreenViewModel, WelcomeScreenViewData } from './types';

/** In milliseconds. What is over sooner needs no sign of loading. */
const MOMENT = 50;

@injectable({
  dependencies: [
    ICoordinatorServiceType,
    IGetSocialProvidersUseCaseType,
    IGetSelectedProfileUseCaseType,
    IGetWelcomeInteractionsUseCaseType,
    ILoadRegionUseCaseType,
  ],
})
export class WelcomeScreenViewModel extends ViewModel<WelcomeScreenViewData> implements IWelcomeScreenViewModel {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    getSocialProviders: IGetSocialProvidersUseCase,
    getSelectedProfile: IGetSelectedProfileUseCase,
    getInteractions: IGetWelcomeInteractionsUseCase,
    private readonly loadRegion: ILoadRegionUseCase,
  ) {
    const profile = getSelectedProfile.execute();
    super({ loading: false, isRequiringToSelectProfile: !profile.value, interactions: [] });
    profile.observe(this, (keyword) => {
      if (!keyword) this.updateViewData({ isRequiringToSelectProfile: true });
      else if (this.viewData.isRequiringToSelectProfile) void this.enterRegion();
    });
    getInteractions.execute().observe(this, (interactions) => {
      this.updateViewData({ interactions: interactions.map((interaction) => this.withLoading(interaction)) });
    });
    // The forms need them: they are there by the time that one opens.
    getSocialProviders.execute();
  }

  readonly signIn = (): void => {
    void this.coordinatorService.navigateToSignIn();
  };

  readonly signUp = (): void => {
    void this.coordinatorService.navigateToSignUp();
  };

  /** Until now everything was in the words of no region, the buttons to come too. */
  private async enterRegion(): Promise<void> {
    await this.whileLoading(() => this.loadRegion.execute());
    this.updateViewData({ isRequiringToSelectProfile: false });
  }

  private withLoading(interaction: Interaction): Interaction {
    return { ...interaction, onPress: () => void this.whileLoading(() => interaction.onPress?.()) };
  }

  /** A failure is told where it happens, or harms nobody. */
  private async whileLoading(task: () => unknown): Promise<void> {
    const timer = setTimeout(() => this.updateViewData({ loading: true }), MOMENT);
    try {
      // The press is answered first.
      await waitTimeout(0);
      await task();
    } catch {
      // Nothing is left to do here.
    }
    clearTimeout(timer);
    this.updateViewData({ loading: false });
  }
}
