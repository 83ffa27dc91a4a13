import type { BenefitsSection } from '#/Book/Data/types';
import type { Token } from '#/Core/Frame/Container/types';

export interface IBenefitsSectionViewModel {
  /** Null where the studio has nothing to say. */
  readonly viewData: { value: BenefitsSection | null };
}

export const IBenefitsSectionViewModelType: Token<IBenefitsSectionViewModel> = {
  description: 'IBenefitsSectionViewModel',
};
