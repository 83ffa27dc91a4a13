import { IGetUserUseCaseType, type IGetUserUseCase } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { isSignedIn } from '../isSignedIn';
import { IOpenSignInUseCaseType, type IOpenSignInUseCase, type IRequireSignInUseCase } from './types';

@injectable({ dependencies: [IGetUserUseCaseType, IOpenSignInUseCaseType] })
export class RequireSignInUseCase implements IRequireSignInUseCase {
  constructor(
    private readonly getUser: IGetUserUseCase,
    private readonly openSignIn: IOpenSignInUseCase,
  ) {}

  async execute(): Promise<boolean> {
    const { value: user } = await this.getUser.execute();
    if (isSignedIn(user)) return true;
    return new Promise((resolve, reject) => {
      const answer = (hasSignedIn: boolean) => async () => resolve(hasSignedIn);
      this.openSignIn.execute(answer(true), answer(false)).catch(reject);
    });
  }
}
