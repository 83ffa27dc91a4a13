import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IAPIHTTPDataSourceType,
  ILegacyAPIHTTPDataSourceType,
  type IAPIHTTPDataSource,
  type ILegacyAPIHTTPDataSource,
} from '#/Core/Frame/Contracts/server';
import type { IProfileRepository, Profile } from '#/Core/Frame/Contracts/session';
import {
  ICacheDataSourceType,
  IStorageDataSourceType,
  type ICacheDataSource,
  type IStorageDataSource,
} from '#/Core/Frame/Contracts/storage';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { StateMap } from '#/Core/Frame/State/StateMap';
import { StorageMap } from '#/Core/Frame/State/StorageMap';

/** The application's own picture of a region, for a server that sends none. */
function getPackagedPicture(keyword: string): Profile['image_url'] {
  switch (keyword) {
    case 'UKMarrowind':
      return require('#/Core/Assets/Images/regions/gb.png');
    case 'aus':
    case 'AUSMarrowind':
      return require('#/Core/Assets/Images/regions/au.png');
    default:
      return undefined;
  }
}

/** The selected keyword is the customer's choice. The cache has an entry of the same name: the host's. */
@injectable({
  type: 'singleton',
  dependencies: [ICacheDataSourceType, IAPIHTTPDataSourceType, ILegacyAPIHTTPDataSourceType, IStorageDataSourceType],
})
export class ProfileRepository implements IProfileRepository {
  readonly profiles = new Observable<Profile[]>();
  private readonly profile = new Observable('');

  constructor(
    private readonly cache: ICacheDataSource,
    private readonly api: IAPIHTTPDataSource,
    private readonly legacyApi: ILegacyAPIHTTPDataSource,
    private readonly storage: IStorageDataSource,
  ) {}

  async getProfiles(): Promise<Observable<Profile[]>> {
    const { data } = await this.api.get<Profile[]>({ path: 'profiles', outlivesSession: true });
    const profiles = Array.isArray(data) ? data : [];
    for (const profile of profiles) profile.image_url ||= getPackagedPicture(profile.keyword);
    return this.profiles.next(profiles) as Observable<Profile[]>;
  }

  getProfile(): Observable<string> {
    return this.profile;
  }

  setProfile(profile: Profile): Observable<string> {
    return this.setProfileKeyword(profile.keyword);
  }

  setProfileKeyword(keyword: string): Observable<string> {
    this.storage.set(StorageMap.profile_keyword, keyword).catch((error: unknown) => {
      console.warn('The next start will not know of this region', error);
    });
    this.api.setProfile(keyword);
    this.legacyApi.setProfile(keyword);
    return this.profile.next(keyword);
  }

  resetProfile(): Observable<string> {
    return this.setProfileKeyword('');
  }

  getProfileFromStorage(): Promise<string | null> {
    return this.storage.get(StorageMap.profile_keyword);
  }

  getCachedProfile(): Observable<string | undefined> {
    return this.cache.getCache<string>(StateMap.profile_keyword).data;
  }
}
