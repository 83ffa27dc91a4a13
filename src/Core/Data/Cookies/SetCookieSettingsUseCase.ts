import { injectable } from '#/Core/Frame/Container/injectable';
import { ICookieRepositoryType, type CookieSettings, type ICookieRepository } from '#/Core/Frame/Contracts/analytics';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { ISetCookieSettingsUseCase } from './types';

@injectable({ dependencies: [ICookieRepositoryType] })
export class SetCookieSettingsUseCase implements ISetCookieSettingsUseCase {
  constructor(private readonly cookies: ICookieRepository) {}

  execute(settings: Partial<CookieSettings>): Promise<Observable<CookieSettings>> {
    return this.cookies.setCookieSettings(settings);
  }
}
