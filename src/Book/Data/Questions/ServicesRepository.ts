import type { BookableService, Id } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource, type RequestParams } from '#/Core/Frame/Contracts/server';
import { IProfileRepositoryType, type IProfileRepository } from '#/Core/Frame/Contracts/session';
import { LastAnswer } from '#/Core/Frame/Helpers/LastAnswer';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { searchTexts } from '../searchTexts';
import type { IServicesRepository, SearchPage } from '../types';
import { AnswerOrder } from './AnswerOrder';

const EXPANDED: RequestParams = { expand: ['all.all.all.all'] };
const WHOLE: RequestParams = { paging: { limit: 9999 } };

const createPage = <T>(values: T[], page: number): SearchPage<T> => ({ values, isEnd: true, page });

/** What the business offers in the customer's region, and in their language. It is the same for all customers there. */
@injectable({
  type: 'singleton',
  dependencies: [IAPIHTTPDataSourceType, ILocalizationRepositoryType, IProfileRepositoryType],
})
export class ServicesRepository implements IServicesRepository {
  private readonly catalogue = new LastAnswer<BookableService[]>();
  private readonly found = new LastAnswer<BookableService[]>();
  private readonly mostPopular = new LastAnswer<BookableService[]>();
  private readonly popularServices = new Observable<BookableService[]>([]);
  private readonly popularOrder = new AnswerOrder();

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly localization: ILocalizationRepository,
    private readonly profiles: Pick<IProfileRepository, 'getProfile'>,
  ) {}

  async getServices(phrase: string, page: number): Promise<SearchPage<BookableService>> {
    const services = await this.catalogue.ask(this.audience, async () => {
      const all = await this.load('services', { ...EXPANDED, ...WHOLE });
      return all.filter(({ visible }) => visible);
    });
    if (services.length === 0) this.catalogue.forget();
    return createPage(searchTexts(services, phrase), page);
  }

  async getService(id: Id, params?: RequestParams): Promise<BookableService> {
    const { data } = await this.api.get<BookableService>({
      path: serverPath`services/${id}`,
      params: { ...EXPANDED, ...params },
      outlivesSession: true,
    });
    if (!data) throw new Error('Service is not found!');
    return data;
  }

  getServiceWithInitChoices(id: Id): Promise<BookableService> {
    return this.getService(id, { filter: { choices: { positions: ['init'] } } });
  }

  async searchServices(phrase: string, page: number, query?: object): Promise<SearchPage<BookableService>> {
    const services = await this.found.ask([...this.audience, phrase, page, query], () =>
      this.load('search', { ...WHOLE, query: { ...query, phrase } }),
    );
    return createPage(services, page);
  }

  async getPopularServices(
    phrase = '',
    query?: object,
  ): Promise<{ value: Observable<BookableService[]>; title: string }> {
    const isLatest = this.popularOrder.expect();
    const services = await this.mostPopular.ask(this.audience, () =>
      this.load('search', { ...WHOLE, query: { ...query, sections: ['most_popular'] } }),
    );
    if (services.length === 0) this.mostPopular.forget();
    const bookable = services.filter(({ type }) => type === 'service' || type === 'button');
    const shown = phrase ? searchTexts(bookable, phrase) : services;
    return {
      value: isLatest() ? this.popularServices.next(shown) : new Observable(shown),
      title: services.find(({ type }) => type === 'delimiter')?.title ?? '',
    };
  }

  private get audience(): string[] {
    return [this.localization.getLanguage().value, this.profiles.getProfile().value];
  }

  private async load(path: string, params: RequestParams): Promise<BookableService[]> {
    const { data } = await this.api.get<BookableService[]>({ path, params, outlivesSession: true });
    return data ?? [];
  }
}
