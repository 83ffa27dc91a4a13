import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { ICoordinatorServiceType, type ICoordinatorService, type IGetIsRequireDismissUseCase } from '../types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class GetIsRequireDismissUseCase implements IGetIsRequireDismissUseCase {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  execute(): Observable<boolean> {
    return this.coordinatorService.isRequired;
  }
}
