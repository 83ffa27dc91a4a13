import type { Token } from '../../Frame/Container/types';
import type { ScreenEvent } from '../../Frame/Contracts/analytics';

export interface ISendScreenEventUseCase {
  /** Sends nothing when the path is that of the last screen sent. */
  execute(event: ScreenEvent): Promise<unknown>;
}

export const ISendScreenEventUseCaseType: Token<ISendScreenEventUseCase> = { description: 'ISendScreenEventUseCase' };
