import { IUploadImageUseCaseType, type IUploadImageUseCase } from '#/Book/Domain/Questions/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { UploadedFile } from '#/Core/Frame/Contracts/server';
import type { IUploadFileButtonViewModel, UploadFileButtonViewData } from './types';

const MOST_FILES = 10;

@injectable({ dependencies: [IUploadImageUseCaseType] })
export class UploadFileButtonViewModel
  extends ViewModel<UploadFileButtonViewData>
  implements IUploadFileButtonViewModel
{
  constructor(private readonly uploadImage: IUploadImageUseCase) {
    super({ files: [], error: '' });
  }

  readonly setImages = (files: UploadedFile[]): void => this.updateViewData({ files });

  readonly upload = async (options?: { max?: number }): Promise<UploadedFile[]> => {
    if (this.viewData.files.length >= (options?.max || MOST_FILES)) {
      this.updateViewData({ error: 'max_number_of_files' });
      throw new Error('You have reached the maximum number of files!');
    }
    this.updateViewData({ error: '' });
    try {
      const uploaded = await this.uploadImage.execute();
      this.updateViewData({ files: [...this.viewData.files, ...uploaded] });
      return uploaded;
    } catch (error) {
      this.updateViewData({ error: (error as Error).message });
      throw error;
    }
  };
}
