import type { RateQuestionnaire } from '#/App/Data/Rate/types';
import type { Id } from '#/App/Data/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export interface IGetRateOptionsUseCase {
  /** The questions about a session, not answered yet. */
  execute(id: Id): Promise<Observable<RateQuestionnaire>>;
}

export const IGetRateOptionsUseCaseType: Token<IGetRateOptionsUseCase> = { description: 'IGetRateOptionsUseCase' };

export interface ISubmitRateUseCase {
  /** Closes the screen once the answers have been taken. */
  execute(id: Id, answers: RateQuestionnaire): Promise<boolean>;
}

export const ISubmitRateUseCaseType: Token<ISubmitRateUseCase> = { description: 'ISubmitRateUseCase' };
