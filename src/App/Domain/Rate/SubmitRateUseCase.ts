import { IRateRepositoryType, type IRateRepository, type RateQuestionnaire } from '#/App/Data/Rate/types';
import type { Id } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';
import type { ISubmitRateUseCase } from './types';

@injectable({ type: 'singleton', dependencies: [ICoordinatorServiceType, IRateRepositoryType] })
export class SubmitRateUseCase implements ISubmitRateUseCase {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly repository: IRateRepository,
  ) {}

  async execute(id: Id, answers: RateQuestionnaire): Promise<boolean> {
    const isTaken = await this.repository.submitRate(id, answers);
    this.coordinatorService.dismiss();
    return isTaken;
  }
}
