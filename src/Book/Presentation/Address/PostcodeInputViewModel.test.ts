/*
 * Checks that of two overlapping searches the one started last decides the view data, even if the
 * earlier one is answered after it.
 */
import type { FoundAddress, SearchPage } from '#/Book/Data/types';
import { PostcodeInputViewModel } from './PostcodeInputViewModel';

test('the addresses of the later postcode stay, whichever is found first', async () => {
  // Holds the answers back, so that both searches are under way at once.
  const answers: Array<() => void> = [];
  const execute = (postcode: string, page: number) =>
    new Promise<SearchPage<FoundAddress>>((resolve) => {
      const values = [{ postcode } as FoundAddress];
      answers.push(() => resolve({ values, isEnd: true, page }));
    });
  const viewModel = new PostcodeInputViewModel({ execute });
  const searches = ['E1 6', 'E1 6AN'].map(viewModel.getAddresses);
  // 'E1 6AN' is answered first and 'E1 6' last.
  for (const answer of answers.toReversed()) answer();
  await Promise.all(searches);
  expect(viewModel.viewData.value).toEqual([{ postcode: 'E1 6AN' }]);
});
