import { injectable } from '#/Core/Frame/Container/injectable';
import { ITipPayloadRepositoryType, type AnalyticEventParams, type ITipPayloadRepository } from '../Data/types';
import type { TipOption } from '../types';
import type { IGetAnalyticEventParamsUseCase } from './types';

@injectable({ dependencies: [ITipPayloadRepositoryType] })
export class GetAnalyticEventParamsUseCase implements IGetAnalyticEventParamsUseCase {
  constructor(private readonly payload: ITipPayloadRepository) {}

  execute(options: readonly TipOption[] = []): AnalyticEventParams {
    const chosen = options.find(({ value }) => value);
    const amount = chosen?.choice_items?.[0];
    const ids = {
      booking_transaction_id: this.payload.getTransactionId().value,
      position: this.payload.getPosition().value,
      booking_id: this.payload.getBookingID().value,
    };
    const given = Object.entries(ids).filter(([, id]) => id);
    return {
      value: amount ? String(Number(amount.value) || 0) : (chosen?.title ?? ''),
      type: amount ? 'custom' : 'predefined',
      ...Object.fromEntries(given.map(([key, id]) => [key, String(id)])),
    };
  }
}
