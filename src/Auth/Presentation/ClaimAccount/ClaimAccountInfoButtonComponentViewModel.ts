/*
 * Connects the press on the info icon with the use case that navigates to the explanation of
 * claiming an account.
 */
import { INavigateToClaimAccountInfoUseCaseType, type INavigateUseCase } from '#/Auth/Domain/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IClaimAccountInfoButtonComponentViewModel } from './types';

@injectable({ dependencies: [INavigateToClaimAccountInfoUseCaseType] })
export class ClaimAccountInfoButtonComponentViewModel implements IClaimAccountInfoButtonComponentViewModel {
  constructor(private readonly navigateToInfo: INavigateUseCase) {}

  /**
   * The arrow function keeps `this` even when it is passed on detached.
   */
  readonly claimAccount = (): Promise<string> => this.navigateToInfo.execute();
}
