import {
  IClientRepositoryType,
  IUnitsRepositoryType,
  type Client,
  type Contractor,
  type IClientRepository,
  type IUnitsRepository,
  type Unit,
} from '#/Book/Data/Appointment/types';
import { IServicesRepositoryType, type IServicesRepository, type SearchPage } from '#/Book/Data/types';
import type { BookableService } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IGetClientsUseCase, IGetServicesUseCase, IGetUnitsUseCase } from './types';

@injectable({ dependencies: [IClientRepositoryType] })
export class GetClientsUseCase implements IGetClientsUseCase {
  constructor(private readonly clients: IClientRepository) {}

  execute(name: string, page: number): Promise<SearchPage<Client>> {
    return this.clients.getClients(name, page);
  }
}

@injectable({ dependencies: [IUnitsRepositoryType] })
export class GetUnitsUseCase implements IGetUnitsUseCase {
  constructor(private readonly units: IUnitsRepository) {}

  execute(phrase: string, page: number, contractor?: Contractor): Promise<SearchPage<Unit>> {
    return this.units.getUnits(phrase, page, contractor);
  }
}

@injectable({ dependencies: [IServicesRepositoryType] })
export class GetServicesUseCase implements IGetServicesUseCase {
  constructor(private readonly services: IServicesRepository) {}

  execute(phrase: string, page: number): Promise<SearchPage<BookableService>> {
    return this.services.getServices(phrase, page);
  }
}
