import { injectable } from '../../Frame/Container/injectable';
import { ICookieRepositoryType, type CookieSettings, type ICookieRepository } from '../../Frame/Contracts/analytics';
import type { Observable } from '../../Frame/Observables/Observable';

import type { ISetCookieSettingsUseCase } from './types';

@injectable({ dependencies: [ICookieRepositoryType] })
export class SetCookieSettingsUseCase implements ISetCookieSettingsUseCase {
  constructor(private readonly cookies: ICookieRepository) {}

  execute(settings: Partial<CookieSettings>): Promise<Observable<CookieSettings>> {
    return this.cookies.setCookieSettings(settings);
  }
}
