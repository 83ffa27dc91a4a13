import type { Token } from '#/Core/Frame/Container/types';
import type { Profile } from '#/Core/Frame/Contracts/session';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export interface ProfilesListViewData {
  profiles: readonly Profile[];
  /** Of the selected one; empty when there is none. */
  profileKeyword: string;
}

export interface IProfilesListViewModel {
  readonly viewData: ProfilesListViewData;
  /** From now on all requests are for this region. */
  readonly updateProfile: (profile: Profile) => Observable<string>;
}

export const IProfilesListViewModelType: Token<IProfilesListViewModel> = { description: 'IProfilesListViewModel' };
