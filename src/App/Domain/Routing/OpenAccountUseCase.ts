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
    const { value: user } = await this.getUser.execute();
    if (isSignedIn(user)) return this.account.navigateToAccountSettings(title);
    // The sign-in ends with loading who has signed in.
    return this.openSignIn.execute(() => this.account.navigateToAccountSettings(title, true));
  }
}
