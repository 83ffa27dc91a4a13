import { injectable } from '#/Core/Frame/Container/injectable';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { ICoordinatorServiceType, type ICoordinatorService, type Toast } from '#/Core/Frame/Contracts/navigation';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';
import { copyText } from '#/Platform/Links/clipboard';
import type { ICopyToClipboardUseCase } from './types';

@injectable({ dependencies: [ICoordinatorServiceType, ILocalizationRepositoryType] })
export class CopyToClipboardUseCase implements ICopyToClipboardUseCase {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly localization: ILocalizationRepository,
  ) {}

  async execute(text: string): Promise<string> {
    await this.coordinatorService.showToast(await this.copy(text));
    return text;
  }

  private async copy(text: string): Promise<Toast> {
    const { value: texts } = this.localization.getComponentLocalization(CoreConfig.moduleName, 'share');
    try {
      if (await copyText(text)) return { text: texts.copied || 'Successful copy!' };
      return { type: 'error', text: texts.not_copied || `Unsuccessful copy of "${text}"!` };
    } catch (error) {
      return { type: 'error', text: (error as Error).message };
    }
  }
}
