import type { IWaitForCheckoutUseCase } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICheckoutServiceType, type ICheckoutService } from '../Checkout/types';

@injectable({ dependencies: [ICheckoutServiceType] })
export class WaitForCheckoutUseCase implements IWaitForCheckoutUseCase {
  constructor(private readonly checkouts: ICheckoutService) {}

  execute(): Promise<void> {
    return this.checkouts.whenPaid();
  }
}
