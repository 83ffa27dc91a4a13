import { IAppConfigurationRepositoryType, type IAppConfigurationRepository, type IntroVideo } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IGetIntroVideoUseCase } from './types';

@injectable({ dependencies: [IAppConfigurationRepositoryType] })
export class GetIntroVideoUseCase implements IGetIntroVideoUseCase {
  constructor(private readonly repository: IAppConfigurationRepository) {}

  execute(): IntroVideo | undefined {
    return this.repository.getIntroVideoURL();
  }
}
