import type { MenuOption } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';
import type { IOnPressTemplateItemUseCase, Pressed } from './types';

@injectable({ type: 'singleton', dependencies: [ICoordinatorServiceType] })
export class OnPressTemplateItemUseCase implements IOnPressTemplateItemUseCase {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  async execute(_option: MenuOption, { deep_link: link }: Pressed): Promise<string> {
    if (!link) throw new Error('Item failed to open!');
    return this.coordinatorService.navigateToDeepLink(link);
  }
}
