import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IGetProfilesUseCaseType,
  IGetSelectedProfileUseCaseType,
  ISetProfileUseCaseType,
  type IGetProfilesUseCase,
  type IGetSelectedProfileUseCase,
  type ISetProfileUseCase,
  type Profile,
} from '#/Core/Frame/Contracts/session';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IProfilesListViewModel, ProfilesListViewData } from './types';

@injectable({ dependencies: [IGetProfilesUseCaseType, IGetSelectedProfileUseCaseType, ISetProfileUseCaseType] })
export class ProfilesListViewModel extends ViewModel<ProfilesListViewData> implements IProfilesListViewModel {
  constructor(
    getProfiles: IGetProfilesUseCase,
    getSelectedProfile: IGetSelectedProfileUseCase,
    private readonly setProfile: ISetProfileUseCase,
  ) {
    super({ profiles: [], profileKeyword: '' });
    getSelectedProfile.execute().observe(this, (profileKeyword) => this.updateViewData({ profileKeyword }));
    getProfiles.profiles.observe(this, (profiles = []) => this.updateViewData({ profiles }));
    // The application hears of a failure from the data source, and the regions may still come: by another list.
    getProfiles.execute().catch(() => undefined);
  }

  readonly updateProfile = (profile: Profile): Observable<string> => this.setProfile.execute(profile);
}
