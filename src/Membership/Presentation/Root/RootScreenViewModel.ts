import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IMembershipRepositoryType, type IMembershipRepository } from '#/Membership/Data/types';
import type { IRootScreenViewModel } from './types';

@injectable({ dependencies: [IMembershipRepositoryType] })
export class RootScreenViewModel extends ViewModel<IRootScreenViewModel['viewData']> implements IRootScreenViewModel {
  constructor(repository: IMembershipRepository) {
    super({ screens: [] });
    repository.getExternalScreens().observe(this, (screens) => this.updateViewData({ screens }));
  }
}
