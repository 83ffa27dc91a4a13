import { injectable } from '#/Core/Frame/Container/injectable';
import { ICookieRepositoryType, type CookieSettings, type ICookieRepository } from '#/Core/Frame/Contracts/analytics';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetCookieSettingsUseCase } from './types';

@injectable({ dependencies: [ICookieRepositoryType] })
export class GetCookieSettingsUseCase implements IGetCookieSettingsUseCase {
  constructor(private readonly cookies: ICookieRepository) {}

  execute(): Promise<Observable<CookieSettings>> {
    return this.cookies.getCookieSettings();
  }
}
