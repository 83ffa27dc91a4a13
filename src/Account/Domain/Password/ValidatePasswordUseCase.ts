import { IValidateUseCaseType, type IValidateUseCase } from '#/Core/Data/Validation/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IValidatePasswordUseCase } from '../types';

@injectable({ dependencies: [IValidateUseCaseType] })
export class ValidatePasswordUseCase implements IValidatePasswordUseCase {
  constructor(private readonly validate: IValidateUseCase) {}

  execute(password: string): boolean {
    return this.validate.execute('register', { password }).password.error;
  }
}
