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
import { onceLoadingLasts } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import {
  IGetProfilesUseCaseType,
  IGetSelectedProfileUseCaseType,
  type IGetProfilesUseCase,
  type IGetSelectedProfileUseCase,
} from '#/Core/Frame/Contracts/session';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import type { IWelcomeScreenViewModel, WelcomeScreenViewData } from './types';

/** In milliseconds. Most buttons have opened their screen sooner. */
const MOMENT = 50;

@injectable({
  dependencies: [
    ICoordinatorServiceType,
    IGetSocialProvidersUseCaseType,
    IGetProfilesUseCaseType,
    IGetSelectedProfileUseCaseType,
    IGetWelcomeInteractionsUseCaseType,
    ILoadRegionUseCaseType,
  ],
})
export class WelcomeScreenViewModel extends ViewModel<WelcomeScreenViewData> implements IWelcomeScreenViewModel {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    getSocialProviders: IGetSocialProvidersUseCase,
    { profiles }: IGetProfilesUseCase,
    getSelectedProfile: IGetSelectedProfileUseCase,
    getInteractions: IGetWelcomeInteractionsUseCase,
    private readonly loadRegion: ILoadRegionUseCase,
  ) {
    const profile = getSelectedProfile.execute();
    super({ loading: false, isRequiringToSelectProfile: false, interactions: [] });
    const askForRegion = () => {
      // An answer without regions leaves nothing to choose. One that is on its way may bring some.
      if (!profile.value) this.updateViewData({ isRequiringToSelectProfile: profiles.value?.length !== 0 });
    };
    profiles.observe(this, askForRegion);
    profile.observe(this, (keyword) => {
      if (keyword && this.viewData.isRequiringToSelectProfile) void this.enterRegion();
      else askForRegion();
    });
    getInteractions.execute().observe(this, (interactions) => {
      this.updateViewData({ interactions: interactions.map((interaction) => this.withLoading(interaction)) });
    });
    // The forms need the ways to sign in, which are there by the time that one opens.
    getSocialProviders.execute();
  }

  readonly signIn = (): void => {
    void this.coordinatorService.navigateToSignIn();
  };

  readonly signUp = (): void => {
    void this.coordinatorService.navigateToSignUp();
  };

  /** Loads the region's texts and buttons: until now everything was in the words of no region. */
  private async enterRegion(): Promise<void> {
    await this.run(() => this.loadRegion.execute());
    this.updateViewData({ isRequiringToSelectProfile: false });
  }

  private withLoading(interaction: Interaction): Interaction {
    return { ...interaction, onPress: () => void this.run(() => interaction.onPress?.()) };
  }

  private async run(task: () => unknown): Promise<void> {
    const running = onceLoadingLasts(this, MOMENT, async () => {
      // The button answers the press before the task begins.
      await waitTimeout(0);
      await task();
    });
    // A failure is told where it happens, or harms nobody.
    await running.catch(() => undefined);
  }
}
