import type { IWaitForCheckoutUseCase } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ProcessContextType, type ProcessContext } from '../Process/ProcessContext';

@injectable({ dependencies: [ProcessContextType] })
export class WaitForCheckoutUseCase implements IWaitForCheckoutUseCase {
  constructor(private readonly context: ProcessContext) {}

  async execute(): Promise<void> {
    await Promise.allSettled(this.context.checkouts);
  }
}
