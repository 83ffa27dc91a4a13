import { injectable } from '#/Core/Frame/Container/injectable';
import { IDebugRepositoryType, type IDebugRepository } from '#/Core/Frame/Contracts/debug';
import { IAPIHTTPDataSourceType, type APIError, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { NO_ANSWER } from '#/Core/Frame/Helpers/orCopy';
import type { FoundAddress, IAddressRepository, SearchPage } from '../types';

@injectable({ type: 'singleton', dependencies: [IAPIHTTPDataSourceType, IDebugRepositoryType] })
export class AddressRepository implements IAddressRepository {
  /** A business may have no such search. Each letter that is typed would ask for it again. */
  private isRefused = false;

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly debug: IDebugRepository,
  ) {}

  async searchAddress(phrase: string): Promise<SearchPage<FoundAddress>> {
    return { values: this.isRefused ? [] : await this.find(phrase), isEnd: true, page: 1 };
  }

  private async find(phrase: string): Promise<FoundAddress[]> {
    try {
      const params = { query: { phrase } };
      const { data } = await this.api.get<FoundAddress[]>({ path: 'search_address', params, outlivesSession: true });
      return data ?? [];
    } catch (error) {
      const { code, message } = error as APIError;
      this.debug.send({ type: 'search_address_error', data: { error: { code, message } } });
      this.isRefused ||= !NO_ANSWER.includes(code);
      return [];
    }
  }
}
