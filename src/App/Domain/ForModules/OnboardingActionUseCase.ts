/*
 * Reads the service set for onboarding and runs one of two actions that belong to other modules,
 * returning its result as it is.
 */
import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '#/App/Data/types';
import { IRegisterActionUseCaseType, type IRegisterActionUseCase } from '#/Auth/types';
import { IBookActionUseCaseType, type IBookActionUseCase } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IOnboardingActionUseCase } from './types';

/** New customers begin with the booking that the business has set for them, or else with their sign-up. */
@injectable({ dependencies: [IAppConfigurationRepositoryType, IBookActionUseCaseType, IRegisterActionUseCaseType] })
export class OnboardingActionUseCase implements IOnboardingActionUseCase {
  /**
   * Either action may be undefined; this matters only once execute needs that one.
   */
  constructor(
    private readonly repository: IAppConfigurationRepository,
    private readonly book: IBookActionUseCase | undefined,
    private readonly register: IRegisterActionUseCase | undefined,
  ) {}

  async execute(): Promise<unknown> {
    const service_id = this.repository.getOnboardingServiceId();
    // A missing id, and also 0 or an empty string, leads to sign-up. With id 7 but no booking
    // action, execute fails instead of falling back to sign-up.
    if (service_id) {
      if (!this.book) throw new Error('Book action is missing!');
      return this.book.execute({ service_id });
    }
    if (!this.register) throw new Error('Register action is missing!');
    return this.register.execute();
  }
}
