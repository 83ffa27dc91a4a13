import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { ISetSIDTokenUseCase } from './types';

@injectable({ dependencies: [IAuthRepositoryType] })
export class SetSIDTokenUseCase implements ISetSIDTokenUseCase {
  constructor(private readonly auth: IAuthRepository) {}

  execute(sid: string): Observable<string | undefined> {
    return this.auth.setSID(sid, true);
  }
}
