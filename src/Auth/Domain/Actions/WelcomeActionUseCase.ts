import {
  IAuthConfigurationRepositoryType,
  type IAuthConfigurationRepository,
  type WelcomeInteraction,
} from '#/Auth/Data/types';
import { IGetUserUseCaseType, type IGetUserUseCase } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IInstructionsServiceType,
  type ActionUseCase,
  type IInstructionsService,
} from '#/Core/Frame/Contracts/instructions';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import {
  ICoordinatorServiceType,
  ICoordinatorType,
  IGetIsSignedInUseCaseType,
  type ICoordinator,
  type ICoordinatorService,
  type IGetIsSignedInUseCase,
} from '../types';
import { untilSignEnds } from '../untilSignEnds';

/** Guests and new customers see the welcome screen, until they have chosen how to go on. */
@injectable({
  dependencies: [
    IAuthConfigurationRepositoryType,
    ICoordinatorServiceType,
    IInstructionsServiceType,
    ICoordinatorType,
    ICoreCoordinatorServiceType,
    IGetIsSignedInUseCaseType,
    IGetUserUseCaseType,
  ],
})
export class WelcomeActionUseCase implements ActionUseCase {
  constructor(
    private readonly configuration: IAuthConfigurationRepository,
    private readonly coordinatorService: ICoordinatorService,
    private readonly instructions: IInstructionsService,
    private readonly coordinator: ICoordinator,
    private readonly coreCoordinatorService: ICoreCoordinatorService,
    private readonly getIsSignedIn: IGetIsSignedInUseCase,
    private readonly getUser: IGetUserUseCase | undefined,
  ) {}

  async execute({ interactions = [] }: { interactions?: WelcomeInteraction[] } = {}): Promise<string> {
    if (!(await this.getIsSignedIn.execute())) {
      const pressed = this.offer(interactions);
      const left = untilSignEnds((onEnd) => this.coordinatorService.navigateToWelcome(onEnd, onEnd, true));
      const action = await Promise.race([pressed, left]);
      await this.goOn(action !== 'book');
    }
    return this.coordinator.getCurrentRoute();
  }

  /** Puts the buttons on the welcome screen, and resolves with the action of the one that the customer has taken. */
  private offer(interactions: WelcomeInteraction[]): Promise<string> {
    return new Promise((resolve, reject) => {
      const carryOut = ({ action, data }: WelcomeInteraction): Promise<void> =>
        new Promise((done) => {
          let hasMoved = false;
          const stop = this.onMove(() => {
            hasMoved = true;
            done();
          });
          const fail = (error: Error) => {
            // Later the step's own screen tells, or the customer has left it.
            if (!hasMoved) this.tell(error);
            reject(error);
          };
          const end = this.instructions.executeInstruction({ action, data }).then(() => resolve(action), fail);
          void end.then(stop).then(done);
        });
      this.configuration.setWelcomeInteractions(
        interactions.map((interaction) => ({ ...interaction, onPress: () => carryOut(interaction) })),
      );
    });
  }

  /** The welcome screen is still there, and stays covered until the next step opens its own. */
  private async goOn(isUserChanged: boolean): Promise<void> {
    const stop = this.onMove(() => this.coordinatorService.hideLoading());
    try {
      await this.coordinatorService.showLoading();
      if (isUserChanged) await this.getUser?.execute(true);
    } catch (error) {
      stop();
      this.coordinatorService.hideLoading();
      this.tell(error as Error);
      throw error;
    }
  }

  /** The welcome comes again, and would look as if nothing had been pressed. */
  private tell({ message }: Error): void {
    this.coreCoordinatorService.showError({ description: message }).catch(reportError);
  }

  /** Called once, when the customer comes to another screen or to another form of the present one. */
  private onMove(callback: () => void): () => void {
    const { path } = this.coordinator.getCurrentRouteParams();
    const stop = this.coordinator.onRouteChange((current) => {
      if (current.path === path) return;
      stop();
      callback();
    });
    return stop;
  }
}
