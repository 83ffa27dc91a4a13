import { injectable } from '#/Core/Frame/Container/injectable';
import { IImagesRepositoryType, type IImagesRepository } from '#/Core/Frame/Contracts/images';
import { waitForImages } from '#/Core/Frame/Timing/waitForImages';
import { IMembershipRepositoryType, type IMembershipRepository } from '#/Membership/Data/types';
import type { IPrepareUseCase } from '../types';

/** In seconds: without its picture the offer can be read all the same, and the start of the application waits for it. */
const PICTURE_LIMIT = 5;

@injectable({ dependencies: [IMembershipRepositoryType, IImagesRepositoryType] })
export class PrepareOfferUseCase implements IPrepareUseCase {
  constructor(
    private readonly repository: IMembershipRepository,
    private readonly images: IImagesRepository,
  ) {}

  async execute(): Promise<void> {
    const pictures = this.repository.getMembershipAssets();
    await waitForImages(this.images.downloadImages(pictures, { preload: true }), PICTURE_LIMIT);
  }
}
