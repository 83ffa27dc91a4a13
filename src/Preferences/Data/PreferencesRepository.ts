import { Turns } from '#/Core/Data/Storage/Turns';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IPushNotificationsRepositoryType,
  type IPushNotificationsRepository,
} from '#/Core/Frame/Contracts/pushNotifications';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { createChoices, getChannels, PUSH, setLabels } from './preferenceChoices';
import {
  IPreferencesConfigurationRepositoryType,
  type ChannelLabels,
  type IPreferencesConfigurationRepository,
  type IPreferencesRepository,
  type PreferenceGroup,
} from './types';

@injectable({
  type: 'singleton',
  dependencies: [
    IAPIHTTPDataSourceType,
    IPreferencesConfigurationRepositoryType,
    IPushNotificationsRepositoryType,
    IAuthRepositoryType,
  ],
})
export class PreferencesRepository implements IPreferencesRepository {
  static readonly path = 'user/preferences';

  readonly state = new Observable<PreferenceGroup[]>([]);
  private readonly labels: Observable<ChannelLabels>;
  /** A save sends all channels: begun beside another one, or beside a load, it would undo what that has changed. */
  private readonly turns = new Turns();

  constructor(
    private readonly api: IAPIHTTPDataSource,
    configuration: IPreferencesConfigurationRepository,
    private readonly pushNotifications: IPushNotificationsRepository,
    private readonly auth: IAuthRepository,
  ) {
    this.labels = configuration.getPreferencesScreenText();
    this.labels.observe(this, (labels) => {
      if (this.state.value.length) this.state.next(setLabels(this.state.value, labels));
    });
    auth.onSessionChange(this, () => this.state.next([]));
  }

  getChoices(): Promise<Observable<PreferenceGroup[]>> {
    return this.take(() => this.load());
  }

  saveChoices(change: (choices: PreferenceGroup[]) => PreferenceGroup[]): Promise<Observable<PreferenceGroup[]>> {
    return this.take(() => this.save(change(this.state.value)));
  }

  updatePushNotifications(value: boolean): Promise<boolean> {
    return this.take(async () => {
      const { value: choices } = await this.load();
      // The customer has answered, even if the server has no such channel in the record yet.
      await this.save(createChoices({ ...getChannels(choices), [PUSH]: value }, this.labels.value));
      return value;
    });
  }

  /** What one customer allows must not be saved for the next, who may sign in while the task waits for its turn. */
  private take<T>(task: () => Promise<T>): Promise<T> {
    const expectSession = this.auth.createSessionCheck();
    return this.turns.take('', () => {
      expectSession();
      return task();
    });
  }

  private async load(): Promise<Observable<PreferenceGroup[]>> {
    const [{ data }, isPermitted] = await Promise.all([
      this.api.get<Record<string, unknown>>({ path: PreferencesRepository.path }),
      this.pushNotifications.getHasPermissions(),
    ]);
    return this.state.next(createChoices(data?.[PUSH] ? { ...data, [PUSH]: isPermitted } : data, this.labels.value));
  }

  private async save(choices: PreferenceGroup[]): Promise<Observable<PreferenceGroup[]>> {
    await this.api.post({ path: PreferencesRepository.path, data: getChannels(choices) });
    return this.state.next(choices);
  }
}
