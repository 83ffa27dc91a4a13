import { injectable } from '#/Core/Frame/Container/injectable';
import { IPayloadRepositoryType, type IPayloadRepository } from '#/Core/Frame/Contracts/payload';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AccountConfig } from '../AccountConfig';
import type { IAccountPayloadRepository } from './types';

@injectable({ type: 'singleton', dependencies: [IPayloadRepositoryType] })
export class AccountPayloadRepository implements IAccountPayloadRepository {
  private readonly embedded = new Observable(false);

  constructor(payloads: IPayloadRepository) {
    payloads.getPayload(AccountConfig.moduleName).observe(this, (payload) => {
      this.embedded.next(Boolean(payload.embedded));
    });
  }

  getEmbedded(): Observable<boolean> {
    return this.embedded;
  }
}
