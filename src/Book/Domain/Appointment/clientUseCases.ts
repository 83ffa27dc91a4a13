import { IClientRepositoryType, type Client, type IClientRepository } from '#/Book/Data/Appointment/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetClientDetailsUseCase, IUpdateClientDetailsUseCase } from './types';

@injectable({ dependencies: [IClientRepositoryType] })
export class GetClientDetailsUseCase implements IGetClientDetailsUseCase {
  constructor(private readonly clients: IClientRepository) {}

  execute(): Observable<Client> {
    return this.clients.getClientDetails();
  }
}

@injectable({ dependencies: [IClientRepositoryType] })
export class UpdateClientDetailsUseCase implements IUpdateClientDetailsUseCase {
  constructor(private readonly clients: IClientRepository) {}

  execute(patch: Partial<Client>): Observable<Client> {
    return this.clients.updateClientDetails(patch);
  }
}
