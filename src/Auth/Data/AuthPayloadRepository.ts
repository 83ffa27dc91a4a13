import { injectable } from '#/Core/Frame/Container/injectable';
import { IPayloadRepositoryType, type IPayloadRepository } from '#/Core/Frame/Contracts/payload';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AuthConfig } from '../AuthConfig';
import type { IAuthPayloadRepository } from './types';

@injectable({ type: 'singleton', dependencies: [IPayloadRepositoryType] })
export class AuthPayloadRepository implements IAuthPayloadRepository {
  private readonly splash_video_url = new Observable('');

  constructor(payloads: IPayloadRepository) {
    payloads.getPayload(AuthConfig.moduleName).observe(this, (payload) => {
      this.splash_video_url.next(payload?.splash_video_url || '');
    });
  }

  getSplashVideoURL(): Observable<string> {
    return this.splash_video_url;
  }
}
