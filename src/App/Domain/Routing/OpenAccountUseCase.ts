import {
  IAccountCoordinatorServiceType,
  IGetUserUseCaseType,
  type IAccountCoordinatorService,
  type IGetUserUseCase,
} from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { isSignedIn } from '../isSignedIn';
import { IOpenSignInUseCaseType, type IOpenAccountUseCase, type IOpenSignInUseCase } from './types';

@injectable({ dependencies: [IGetUserUseCaseType, IAccountCoordinatorServiceType, IOpenSignInUseCaseType] })
export class OpenAccountUseCase implements IOpenAccountUseCase {
  constructor(
    private readonly getUser: IGetUserUseCase,
    private readonly account: IAccountCoordinatorService,
    private readonly openSignIn: IOpenSignInUseCase,
  ) {}

  async execute(title?: string): Promise<string> {
    const openSettings = () => this.account.navigateToAccountSettings(title);
    const { value: user } = await this.getUser.execute();
    return isSignedIn(user) ? openSettings() : this.openSignIn.execute(openSettings);
  }
}
