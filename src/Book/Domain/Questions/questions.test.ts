import type {
  IAddressRepository,
  IBookEventsRepository,
  IBookingTransactionsRepository,
  IBookPayloadRepository,
  IServicesRepository,
} from '#/Book/Data/types';
import type { BookableService } from '#/Book/types';
import type { ICoordinatorService, ImportedAsset } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { SearchAddressUseCase } from './addressUseCases';
import { SearchServicesUseCase } from './serviceUseCases';
import { UploadImageUseCase } from './UploadImageUseCase';

const heading: BookableService = { id: 0, type: 'delimiter', title: 'Popular' };
const yoga: BookableService = { id: 102, title: 'Yoga' };
const massage: BookableService = { id: 101, title: 'Massage' };

test.each([
  ['all that is found', false, '', [heading, yoga, massage], [heading, yoga, massage]],
  ['what is not among the popular services, which the host hides', true, '', [heading, yoga, massage], [massage]],
  ['the same where only the popular ones have a heading', true, '', [yoga, massage], [massage]],
  ['all that fits a phrase', true, 'a', [heading, yoga, massage], [heading, yoga, massage]],
])('a search shows %s, and the host hears of it', async (_, isHidden, phrase, values, expected) => {
  const events: object[] = [];
  const search = new SearchServicesUseCase(
    {
      searchServices: async (_phrase, page) => ({ values, isEnd: true, page }),
      getPopularServices: async () => ({ value: new Observable([heading, yoga]), title: '' }),
    } as Partial<IServicesRepository> as IServicesRepository,
    {
      getSearchQuery: () => new Observable<object>({ category: 'calm', phrase: 'of the host' }),
      getHideMostPopularServices: () => new Observable(isHidden),
    } as Partial<IBookPayloadRepository> as IBookPayloadRepository,
    { sendSearchServicesEvent: (data: object) => events.push(data) } as unknown as IBookEventsRepository,
  );
  await expect(search.execute(phrase, 2)).resolves.toEqual({ values: expected, isEnd: true, page: 2 });
  expect(events).toEqual([{ query: { category: 'calm', phrase }, result: expected }]);
});

test('addresses are looked for from the third letter on', async () => {
  const asked: string[] = [];
  const search = new SearchAddressUseCase({
    searchAddress: async (phrase, page) => {
      asked.push(phrase);
      return { values: [], isEnd: true, page };
    },
  } satisfies IAddressRepository);
  for (const phrase of ['', 'W1', 'W1D']) await search.execute(phrase, 1);
  expect(asked).toEqual(['W1D']);
});

test('the loading ends with the upload, also when that fails', async () => {
  const steps: string[] = [];
  const photo: ImportedAsset = { uri: 'file:///me.png', width: 1, height: 1 };
  const upload = new UploadImageUseCase(
    { execute: async () => [photo] },
    {
      uploadImages: async ([{ uri } = photo]) => {
        steps.push(uri);
        throw new Error('Offline');
      },
    } as Partial<IBookingTransactionsRepository> as IBookingTransactionsRepository,
    {
      showLoading: async () => steps.push('loading'),
      hideLoading: () => steps.push('done'),
    } as unknown as ICoordinatorService,
  );
  await expect(upload.execute()).rejects.toThrow('Offline');
  expect(steps).toEqual(['loading', 'file:///me.png', 'done']);
});
