import {
  IAuthConfigurationRepositoryType,
  IAuthPayloadRepositoryType,
  type IAuthConfigurationRepository,
  type IAuthPayloadRepository,
} from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetSplashVideoURLUseCase } from '../types';

@injectable({ dependencies: [IAuthConfigurationRepositoryType, IAuthPayloadRepositoryType] })
export class GetSplashVideoURLUseCase implements IGetSplashVideoURLUseCase {
  constructor(
    private readonly configuration: IAuthConfigurationRepository,
    private readonly payload: IAuthPayloadRepository,
  ) {}

  /** The host's film, else the studio's. */
  execute(): Observable<string> {
    const given = this.payload.getSplashVideoURL();
    return given.value ? given : this.configuration.getSplashVideoUrl();
  }
}
