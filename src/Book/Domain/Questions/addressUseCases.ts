/*
 * Finds addresses in two ways: by a typed phrase, page by page, or from the user's account. Both
 * answer with an empty list where there is nothing to offer.
 */
import { IAddressRepositoryType, type FoundAddress, type IAddressRepository, type SearchPage } from '#/Book/Data/types';
import { IGetUserUseCaseType, type Address, type IGetUserUseCase } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IGetAddressesUseCase, ISearchAddressUseCase } from './types';

/** Fewer letters fit nearly every address. */
const SHORTEST_PHRASE = 3;

@injectable({ dependencies: [IAddressRepositoryType] })
export class SearchAddressUseCase implements ISearchAddressUseCase {
  constructor(private readonly repository: IAddressRepository) {}

  async execute(phrase: string, page: number): Promise<SearchPage<FoundAddress>> {
    // Two letters get an empty page without a request, and `isEnd` tells that no further page
    // follows; three are searched.
    if (phrase.length < SHORTEST_PHRASE) return { values: [], isEnd: true, page };
    return this.repository.searchAddress(phrase, page);
  }
}

@injectable({ dependencies: [IGetUserUseCaseType] })
export class GetAddressesUseCase implements IGetAddressesUseCase {
  /**
   * May be absent: then, as without a user, the list is empty.
   */
  constructor(private readonly getUser?: IGetUserUseCase) {}

  async execute(): Promise<Address[]> {
    const user = await this.getUser?.execute();
    return user?.value?.addresses ?? [];
  }
}
