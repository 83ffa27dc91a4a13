import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService, type INavigateUseCase } from '../types';

const createUseCase = (open: (service: ICoordinatorService) => Promise<string>) => {
  @injectable({ dependencies: [ICoordinatorServiceType] })
  class NavigateUseCase implements INavigateUseCase {
    constructor(private readonly service: ICoordinatorService) {}

    execute(): Promise<string> {
      return open(this.service);
    }
  }
  return NavigateUseCase;
};

export const NavigateToClaimAccountUseCase = createUseCase((service) => service.navigateToClaimAccount());
export const NavigateToClaimAccountInfoUseCase = createUseCase((service) => service.navigateToClaimAccountInfo());
