import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IMembershipCoordinatorServiceType, type IMembershipCoordinatorService } from '#/Membership/types';
import type { IRootScreenViewModel } from './types';

@injectable({ dependencies: [IMembershipCoordinatorServiceType] })
export class RootScreenViewModel extends ViewModel<IRootScreenViewModel['viewData']> implements IRootScreenViewModel {
  constructor(service: IMembershipCoordinatorService) {
    super({ screens: [] });
    service.getExternalScreens().observe(this, (screens) => this.updateViewData({ screens }));
  }
}
