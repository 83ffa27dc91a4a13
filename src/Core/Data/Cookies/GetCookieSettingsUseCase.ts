import { injectable } from '../../Frame/Container/injectable';
import { ICookieRepositoryType, type CookieSettings, type ICookieRepository } from '../../Frame/Contracts/analytics';
import type { Observable } from '../../Frame/Observables/Observable';

import type { IGetCookieSettingsUseCase } from './types';

@injectable({ dependencies: [ICookieRepositoryType] })
export class GetCookieSettingsUseCase implements IGetCookieSettingsUseCase {
  constructor(private readonly cookies: ICookieRepository) {}

  execute(): Promise<Observable<CookieSettings>> {
    return this.cookies.getCookieSettings();
  }
}
