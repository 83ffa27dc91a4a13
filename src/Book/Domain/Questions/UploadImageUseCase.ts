/*
 * Lets the customer pick photos and uploads them, answering with the uploaded files. Loading shows
 * during the upload only, not while they are still picking, and a failed import ends the call
 * before it appears.
 */
import { IBookingTransactionsRepositoryType, type IBookingTransactionsRepository } from '#/Book/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import type { UploadedFile } from '#/Core/Frame/Contracts/server';
import { IImportUseCaseType, type IImportUseCase } from '#/Core/Presentation/Navigation/PopUps/types';
import type { IUploadImageUseCase } from './types';

@injectable({ dependencies: [IImportUseCaseType, IBookingTransactionsRepositoryType, ICoordinatorServiceType] })
export class UploadImageUseCase implements IUploadImageUseCase {
  constructor(
    private readonly importPhotos: IImportUseCase,
    private readonly repository: IBookingTransactionsRepository,
    private readonly coordinatorService: ICoordinatorService,
  ) {}

  async execute(): Promise<UploadedFile[]> {
    const photos = await this.importPhotos.execute();
    await this.coordinatorService.showLoading();
    try {
      // The `await` matters: without it `finally` would hide the loading as soon as the upload had
      // begun, not when it ends.
      return await this.repository.uploadImages(photos);
    } finally {
      this.coordinatorService.hideLoading();
    }
  }
}
