import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BookConfig } from '#/Book/BookConfig';
import type { SearchPage } from '#/Book/Data/types';
import { ISearchServicesUseCaseType } from '#/Book/Domain/Questions/types';
import type { BookableService } from '#/Book/types';
import { setTestProvider } from '#/Core/Frame/Application/testProvider';
import { asClass } from '#/Core/Frame/Container/asClass';
import { MostPopularServicesComponent } from './MostPopularServicesComponent';
import { ServiceSearchComponent } from './ServiceSearchComponent';
import { ServiceSearchViewModel } from './ServiceSearchViewModel';
import { IServiceSearchViewModelType } from './types';

const studio: BookableService = { id: 1, type: 'delimiter', title: 'At the studio' };
const advice: BookableService = { id: 103, type: 'button', title: 'Start with a consultation' };
const massage: BookableService = { id: 101, type: 'service', title: 'Massage' };
const yoga: BookableService = { id: 102, type: 'service', title: 'Yoga' };

/** A server that answers when the test says so. */
const searches: Array<{ phrase: string; answer(...values: BookableService[]): void; fail(error: Error): void }> = [];
const execute = (phrase: string) =>
  new Promise<SearchPage<BookableService>>((resolve, reject) =>
    searches.push({ phrase, answer: (...values) => resolve({ values, isEnd: true, page: 1 }), fail: reject }),
  );

setTestProvider(BookConfig, (provider) => {
  provider.bind(ISearchServicesUseCaseType).with(() => asClass({ execute }));
  provider.bind(IServiceSearchViewModelType).with(() => ServiceSearchViewModel);
});

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const field = () => screen.getByRole('searchbox');
const type = (text: string) => fireEvent.changeText(field(), text);
const press = (key: string) =>
  key === 'Enter'
    ? fireEvent(field(), 'submitEditing')
    : fireEvent(field(), 'keyPress', { nativeEvent: { key }, preventDefault: () => undefined });

const onPress = jest.fn();
const getPicked = () => onPress.mock.calls.map(([service]) => service);

beforeEach(async () => {
  searches.length = 0;
  onPress.mockClear();
  render(<ServiceSearchComponent onPress={onPress} />);
  await wait(0);
  fireEvent(field(), 'focus', { nativeEvent: {} });
});

test('what was typed last counts, whichever answer comes last', async () => {
  searches[0]!.answer(massage, yoga);
  await wait(0);
  type('m');
  // While that is under way, the next one waits for a pause.
  for (const text of ['y', 'yo', 'yog']) type(text);
  await wait(999);
  expect(searches.map(({ phrase }) => phrase)).toEqual(['', 'm']);
  await wait(1);
  expect(searches.map(({ phrase }) => phrase)).toEqual(['', 'm', 'yog']);
  searches[2]!.answer(yoga);
  await wait(0);
  searches[1]!.answer(massage);
  await wait(0);
  await wait(500);
  expect(screen.queryByText('Massage')).toBeNull();
  expect(screen.getByText('Yoga')).toBeTruthy();
  expect(screen.queryByLabelText('Searching')).toBeNull();
  // All have been answered: the next one begins at once.
  type('yoga');
  expect(searches).toHaveLength(4);
});

test.each([
  ['the first service', [], massage],
  ['the first row after a heading', ['ArrowDown'], advice],
  ['that again, since there is nothing above it', ['ArrowDown', 'ArrowUp'], advice],
  ['a row after the next heading', ['ArrowDown', 'ArrowDown', 'ArrowDown'], yoga],
  ['the last row, since there is nothing below it', Array<string>(9).fill('ArrowDown'), yoga],
])('Enter picks %s', async (_, keys, picked) => {
  searches[0]!.answer(studio, advice, massage, { ...studio, id: 2 }, yoga);
  await wait(0);
  for (const key of [...keys, 'Enter']) press(key);
  await wait(0);
  expect(getPicked()).toEqual([picked]);
});

test('Enter waits for the services that fit, and picks none where the search fails', async () => {
  searches[0]!.answer(massage, yoga);
  await wait(0);
  type('yoga');
  press('Enter');
  await wait(0);
  expect(getPicked()).toEqual([]);
  searches[1]!.answer(yoga);
  await wait(0);
  expect(getPicked()).toEqual([yoga]);

  type('mass');
  press('Enter');
  searches[2]!.fail(new Error('Connection error'));
  await wait(0);
  expect(getPicked()).toEqual([yoga]);
  expect(screen.getByRole('alert')).toHaveTextContent('Connection error');
});

test('of the popular ones only services can be pressed, below a quiet title', () => {
  const viewData = { title: 'POPULAR in March', services: [studio, yoga, advice] };
  render(<MostPopularServicesComponent viewModel={{ viewData }} onPress={onPress} />);
  screen.getByText('- Popular in march -');
  for (const button of screen.getAllByRole('button')) fireEvent.press(button);
  expect(getPicked()).toEqual([yoga]);
});
