import type { BenefitsSection } from '#/Book/Data/types';
import { IGetBenefitsSectionUseCaseType, type IGetBenefitsSectionUseCase } from '#/Book/Domain/Questions/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IBenefitsSectionViewModel } from './types';

@injectable({ dependencies: [IGetBenefitsSectionUseCaseType] })
export class BenefitsSectionViewModel
  extends ViewModel<{ value: BenefitsSection | null }>
  implements IBenefitsSectionViewModel
{
  constructor(getBenefitsSection: IGetBenefitsSectionUseCase) {
    super({ value: null });
    getBenefitsSection.execute().observe(this, (value) => this.updateViewData({ value }));
  }
}
