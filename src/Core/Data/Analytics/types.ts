import type { Token } from '../../Frame/Container/types';
import type { CurrentRouteParams } from '../../Frame/Contracts/navigation';

export interface ScreenEvent {
  route: CurrentRouteParams['route'];
  data?: CurrentRouteParams['params'];
  path: CurrentRouteParams['path'];
  title?: string;
}

export interface ISendScreenEventUseCase {
  /** Sends nothing when the path is that of the last screen sent. */
  execute(event: ScreenEvent): Promise<unknown>;
}

export const ISendScreenEventUseCaseType: Token<ISendScreenEventUseCase> = { description: 'ISendScreenEventUseCase' };
