import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { askToConfirm } from '#/Core/Frame/Helpers/questions';
import { parseString } from '#/Core/Frame/Helpers/serverTexts';
import type { IConfirmLinkUseCase, LinkQuestion } from './types';

@injectable({ dependencies: [IAppConfigurationRepositoryType, ICoordinatorServiceType] })
export class ConfirmLinkUseCase implements IConfirmLinkUseCase {
  constructor(
    private readonly repository: IAppConfigurationRepository,
    private readonly coordinatorService: ICoordinatorService,
  ) {}

  execute(question: LinkQuestion, email?: string): Promise<boolean> {
    const texts = this.repository.getLinkLocalization();
    return askToConfirm(this.coordinatorService, {
      ...texts,
      title: texts[`${question}_title`],
      description: parseString(texts[`${question}_description`], { email }),
    });
  }
}
