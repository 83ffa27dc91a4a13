import { injectable } from '#/Core/Frame/Container/injectable';
import type { Slide } from '#/Membership/Data/types';
import { ICoordinatorServiceType, type ICoordinatorService, type IShowSlideshowUseCase } from '../types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class ShowSlideshowUseCase implements IShowSlideshowUseCase {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  execute(slides: Slide[]): Promise<string> {
    return this.coordinatorService.showSlideshow(slides);
  }
}
