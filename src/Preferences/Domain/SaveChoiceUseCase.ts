import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import {
  IPushNotificationsServiceType,
  type IPushNotificationsService,
} from '#/Core/Frame/Contracts/pushNotifications';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { PUSH, setChoice } from '../Data/preferenceChoices';
import { IPreferencesRepositoryType, type IPreferencesRepository, type PreferenceGroup } from '../Data/types';
import type { ISaveChoiceUseCase } from './types';

@injectable({ dependencies: [IPreferencesRepositoryType, IPushNotificationsServiceType] })
export class SaveChoiceUseCase implements ISaveChoiceUseCase {
  constructor(
    private readonly repository: IPreferencesRepository,
    private readonly pushNotifications: IPushNotificationsService,
  ) {}

  async execute(id: ChoiceItem['id'], value: unknown): Promise<Observable<PreferenceGroup[]>> {
    if (id === PUSH && value) await this.pushNotifications.allowPushNotifications();
    return this.repository.saveChoices((choices) => setChoice(choices, id, value));
  }
}
