import {
  IBookConfigurationRepositoryType,
  IBookingTransactionsRepositoryType,
  type BenefitsSection,
  type IBookConfigurationRepository,
  type IBookingTransactionsRepository,
} from '#/Book/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetBenefitsSectionUseCase, IGetCancelPolicyUrlUseCase } from './types';

@injectable({ dependencies: [IBookingTransactionsRepositoryType] })
export class GetBenefitsSectionUseCase implements IGetBenefitsSectionUseCase {
  constructor(private readonly repository: IBookingTransactionsRepository) {}

  execute(): Observable<BenefitsSection | null> {
    return this.repository.getBenefitsSection();
  }
}

@injectable({ dependencies: [IBookConfigurationRepositoryType] })
export class GetCancelPolicyUrlUseCase implements IGetCancelPolicyUrlUseCase {
  constructor(private readonly configuration: IBookConfigurationRepository) {}

  execute(): string | undefined {
    return this.configuration.getCancelPolicyUrl();
  }
}
