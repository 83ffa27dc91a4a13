import {
  IBookEventsRepositoryType,
  IBookPayloadRepositoryType,
  IServicesRepositoryType,
  type IBookEventsRepository,
  type IBookPayloadRepository,
  type IServicesRepository,
  type SearchPage,
} from '#/Book/Data/types';
import type { BookableService } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetPopularServicesUseCase, ISearchServicesUseCase } from './types';

@injectable({ dependencies: [IServicesRepositoryType] })
export class GetPopularServicesUseCase implements IGetPopularServicesUseCase {
  constructor(private readonly services: IServicesRepository) {}

  execute(): Promise<{ value: Observable<BookableService[]>; title: string }> {
    return this.services.getPopularServices();
  }
}

@injectable({ dependencies: [IServicesRepositoryType, IBookPayloadRepositoryType, IBookEventsRepositoryType] })
export class SearchServicesUseCase implements ISearchServicesUseCase {
  constructor(
    private readonly services: IServicesRepository,
    private readonly payload: IBookPayloadRepository,
    private readonly events: IBookEventsRepository,
  ) {}

  async execute(
    phrase: string,
    page: number,
    query = this.payload.getSearchQuery().value,
  ): Promise<SearchPage<BookableService>> {
    const hidePopular = !phrase && this.payload.getHideMostPopularServices().value;
    const [found, popular] = await Promise.all([
      this.services.searchServices(phrase, page, query),
      hidePopular ? this.services.getPopularServices(phrase, query) : undefined,
    ]);
    const values = popular ? leaveOut(popular.value.value, found.values) : found.values;
    this.events.sendSearchServicesEvent({ query: { ...query, phrase }, result: values });
    return { ...found, values };
  }
}

const isHeading = ({ type }: BookableService): boolean => type === 'delimiter';

/** Without a phrase the server begins with the popular ones, whether or not it has a heading for them there as well. */
function leaveOut(popular: BookableService[], found: BookableService[]): BookableService[] {
  const count = popular.filter((one) => !isHeading(one)).length;
  const last = found
    .filter((one) => !isHeading(one))
    .slice(0, count)
    .at(-1);
  return found.slice(last && found.indexOf(last) + 1);
}
