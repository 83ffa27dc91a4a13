import type { Token } from '#/Core/Frame/Container/types';
import type { Choice, ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { Observable } from '#/Core/Frame/Observables/Observable';

/** A titled group of switches, one for each channel by which the business may write to the customer. */
export interface PreferenceGroup extends Choice {
  id: string;
  choice_items: ChoiceItem[];
}

/** The names of the switches, under the channel's key with "_input_label" behind it. */
export type ChannelLabels = Record<string, string>;

export interface IPreferencesConfigurationRepository {
  getPreferencesScreenText(): Observable<ChannelLabels>;
}

export const IPreferencesConfigurationRepositoryType: Token<IPreferencesConfigurationRepository> = {
  description: 'IPreferencesConfigRepository',
};

/**
 * What the signed-in customer allows. Whatever resolves with the `Observable` gives the repository's own, which goes on
 * to change. Loads and saves run one after the other, in the order in which they are asked for.
 */
export interface IPreferencesRepository {
  /** As last loaded or saved. */
  readonly state: Observable<PreferenceGroup[]>;
  /** Asks the server. Push notifications show as allowed only while the device allows them too. */
  getChoices(): Promise<Observable<PreferenceGroup[]>>;
  /** Sends what `change` makes of the choices, once all that was asked for before is done. */
  saveChoices(change: (choices: PreferenceGroup[]) => PreferenceGroup[]): Promise<Observable<PreferenceGroup[]>>;
  /** For callers outside the card: loads the choices first. Resolves with the value. */
  updatePushNotifications(value: boolean): Promise<boolean>;
}

export const IPreferencesRepositoryType: Token<IPreferencesRepository> = { description: 'IPreferencesRepository' };
