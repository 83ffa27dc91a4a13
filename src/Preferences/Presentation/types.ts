import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { PreferenceGroup } from '../Data/types';

export interface PreferencesViewData extends LoadingViewData {
  choices: PreferenceGroup[];
}

/** The value of each channel by its key, under the id of its group: as they stand in the customer's record. */
export type PreferenceValues = Record<string, Record<string, unknown>>;

export interface IRootScreenViewModel {
  readonly viewData: PreferencesViewData;
  /** Saves one changed channel. Resolves with all values, and fails when nothing was saved, which the card then tells. */
  readonly onUpdate: (id: ChoiceItem['id'], value: unknown) => Promise<PreferenceValues>;
}

export const IRootScreenViewModelType: Token<IRootScreenViewModel> = { description: 'IRootScreenViewModel' };
