import { injectable } from '#/Core/Frame/Container/injectable';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { SearchPage } from '../types';
import { identify, OpenForm } from './OpenForm';
import type { BookAppointment, Client, IClientRepository } from './types';

@injectable({ type: 'singleton', dependencies: [IAPIHTTPDataSourceType, IAuthRepositoryType] })
export class ClientRepository implements IClientRepository {
  private readonly details = new OpenForm<Client>({});
  private findAppointment: (() => Observable<BookAppointment>) | undefined;

  constructor(
    private readonly api: IAPIHTTPDataSource,
    session: Pick<IAuthRepository, 'onSessionChange'>,
  ) {
    session.onSessionChange(this, (hasEnded) => {
      // The form may stay open, above another appointment now.
      if (hasEnded) this.details.open({});
    });
  }

  setNewClientDetails(getAppointment?: () => Observable<BookAppointment>): Observable<Client> {
    this.findAppointment = getAppointment;
    return this.details.open({});
  }

  setClientDetails(client: Client): Observable<Client> {
    this.findAppointment = undefined;
    return this.details.open(client);
  }

  getAppointment(): Observable<BookAppointment> | undefined {
    return this.findAppointment?.();
  }

  updateClientDetails(patch: Partial<Client>): Observable<Client> {
    this.details.form.update(patch);
    return this.details.shown;
  }

  getClientDetails(): Observable<Client> {
    return this.details.shown;
  }

  async createClient(): Promise<Observable<Client>> {
    const { form } = this.details;
    const client = form.value;
    const { data } = await this.api.post<Client>({
      path: 'clients',
      data: { ...client, ...identify(form), phone: client.phone?.replace(/^\+/, '') },
    });
    return form.update(data ?? {});
  }

  async getClients(name: string, page: number): Promise<SearchPage<Client>> {
    const { data } = await this.api.get<Client[]>({ path: 'clients', params: { query: { name } } });
    return { values: data ?? [], isEnd: true, page };
  }
}
