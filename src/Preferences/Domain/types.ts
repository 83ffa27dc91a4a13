import type { Token } from '#/Core/Frame/Container/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { PreferenceGroup } from '../Data/types';

export interface IGetChoicesUseCase {
  execute(): Promise<Observable<PreferenceGroup[]>>;
}

export const IGetChoicesUseCaseType: Token<IGetChoicesUseCase> = { description: 'IGetChoicesUseCase' };

export interface ISaveChoiceUseCase {
  /**
   * Saves one changed channel. Before push notifications are switched on the device's permission is asked for; without
   * it nothing is saved.
   */
  execute(id: ChoiceItem['id'], value: unknown): Promise<Observable<PreferenceGroup[]>>;
}

export const ISaveChoiceUseCaseType: Token<ISaveChoiceUseCase> = { description: 'ISaveChoiceUseCase' };
