/*
 * Searches addresses by postcode and publishes the first page of results, unless a later search
 * has begun in the meantime.
 */
import { AnswerOrder } from '#/Book/Data/Questions/AnswerOrder';
import type { FoundAddress, SearchPage } from '#/Book/Data/types';
import { ISearchAddressUseCaseType, type ISearchAddressUseCase } from '#/Book/Domain/Questions/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IPostcodeInputViewModel, PostcodeInputViewData } from './types';

@injectable({ dependencies: [ISearchAddressUseCaseType] })
export class PostcodeInputViewModel extends ViewModel<PostcodeInputViewData> implements IPostcodeInputViewModel {
  private readonly order = new AnswerOrder();

  constructor(private readonly searchAddress: ISearchAddressUseCase) {
    super({ value: [] });
  }

  readonly getAddresses = async (postcode: string): Promise<SearchPage<FoundAddress>> => {
    // Has to be taken before the await, so that searches are ranked by when they start and not by
    // when they are answered.
    const isLatest = this.order.expect();
    const page = await this.searchAddress.execute(postcode, 1);
    if (isLatest()) this.updateViewData({ value: page.values });
    // An outdated search still returns its own page to the caller; just the view data is left
    // alone.
    return page;
  };
}
