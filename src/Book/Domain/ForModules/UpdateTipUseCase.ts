import type { ChoiceItem, IUpdateTipUseCase } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IBookingTransactionServiceType, type IBookingTransactionService } from '../types';

@injectable({ dependencies: [IBookingTransactionServiceType] })
export class UpdateTipUseCase implements IUpdateTipUseCase {
  constructor(private readonly service: IBookingTransactionService) {}

  async execute(tip: ChoiceItem): Promise<ChoiceItem[]> {
    const { choice_items } = await this.service.onTip(tip);
    return choice_items;
  }
}
