import { injectable } from '#/Core/Frame/Container/injectable';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import {
  ICoordinatorServiceType,
  type ICoordinatorService,
  type ImportedAsset,
} from '#/Core/Frame/Contracts/navigation';
import { ask } from '#/Core/Frame/Helpers/questions';
import type { IImportUseCase, ImportOptions } from './types';

@injectable({ dependencies: [ICoordinatorServiceType, ILocalizationRepositoryType] })
export class ImportUseCase implements IImportUseCase {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly localization: ILocalizationRepository,
  ) {}

  async execute(options?: ImportOptions): Promise<ImportedAsset[]> {
    const launch = await this.choose(options);
    try {
      return await launch();
    } catch (error) {
      void this.coordinatorService.showError({ description: (error as Error).message });
      throw error;
    }
  }

  /** Answers with what opens the chosen source. */
  private choose({ title, description, ...picker }: ImportOptions = {}): Promise<() => Promise<ImportedAsset[]>> {
    const texts = this.localization.getImportLocalization();
    const { coordinatorService } = this;
    return ask<() => Promise<ImportedAsset[]>>(
      [
        { type: 'tertiary', action: 'cancel', text: texts.cancel, answer: async () => [] },
        {
          type: 'secondary',
          action: 'camera',
          text: texts.camera,
          answer: () => coordinatorService.launchCamera(picker),
        },
        {
          type: 'primary',
          action: 'gallery',
          text: texts.gallery,
          answer: () => coordinatorService.launchGallery(picker),
        },
      ],
      (interactions) =>
        coordinatorService.showPopUp({ title, description: description || texts.description, interactions }),
      () => coordinatorService.hidePopUp(),
    );
  }
}
