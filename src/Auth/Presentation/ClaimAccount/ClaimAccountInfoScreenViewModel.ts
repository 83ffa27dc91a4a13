/*
 * Turns the two buttons of the explaining screen into calls to the coordinator service: go on to
 * claiming, or dismiss.
 */
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Auth/Domain/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IClaimAccountInfoScreenViewModel } from './types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class ClaimAccountInfoScreenViewModel implements IClaimAccountInfoScreenViewModel {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  readonly claimAccount = (): Promise<string> => this.coordinatorService.navigateToClaimAccount();

  /**
   * An arrow property, since the screen passes it detached to its button.
   */
  readonly dismiss = (): void => {
    this.coordinatorService.dismiss();
  };
}
