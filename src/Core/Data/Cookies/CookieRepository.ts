import { injectable } from '#/Core/Frame/Container/injectable';
import type { CookieSettings, ICookieRepository } from '#/Core/Frame/Contracts/analytics';
import { IStorageDataSourceType, type IStorageDataSource } from '#/Core/Frame/Contracts/storage';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { IAnalyticsDataSourceType, type IAnalyticsDataSource } from '../Analytics/types';

@injectable({ type: 'singleton', dependencies: [IAnalyticsDataSourceType, IStorageDataSourceType] })
export class CookieRepository implements ICookieRepository {
  static readonly cookie_key = 'cookie_settings';

  private readonly cookie_settings = new Observable<CookieSettings>({
    advertising: true,
    essential: true,
    functional: true,
    performance: true,
  });

  constructor(
    analytics: IAnalyticsDataSource,
    private readonly storage: IStorageDataSource,
  ) {
    this.cookie_settings.observe(this, ({ performance }) => analytics.setIsEnabledByUser(Boolean(performance)));
  }

  async getCookieSettings(): Promise<Observable<CookieSettings>> {
    const stored = await this.storage.get<Partial<CookieSettings>>(CookieRepository.cookie_key);
    return this.setCookieSettings(stored ?? this.cookie_settings.value);
  }

  async setCookieSettings(settings: Partial<CookieSettings>): Promise<Observable<CookieSettings>> {
    // The settings are in force at once, whether or not the device can keep them.
    const { value } = this.cookie_settings.update(settings);
    await this.storage.set(CookieRepository.cookie_key, value);
    return this.cookie_settings;
  }
}
