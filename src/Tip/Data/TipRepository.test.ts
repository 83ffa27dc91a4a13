import { createTestSession } from '#/Core/Data/Session/testSession';
import { StorageDataSource } from '#/Core/Data/Storage/StorageDataSource';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { TipRepository } from './TipRepository';

const texts = { error_default_message: 'Please call us.' };

test.each([
  [null, {}, 'Invalid response!', 'Invalid choice'],
  [[], { application: { texts } }, 'Please call us.', 'Invalid choice'],
  [{ id: 1 }, {}, 'No available tip options', 'No available tip options'],
  [{ id: 1, choice_items: [] }, { application: { texts } }, 'No available tip options', 'No available tip options'],
])('a studio that answers %j hears of it', async (data, tree, told, exception) => {
  const logException = jest.fn();
  const api = { get: async () => ({ data }), logException } as Partial<IAPIHTTPDataSource> as IAPIHTTPDataSource;
  const configuration = { configuration: new Observable(tree) } as unknown as IConfigurationRepository;
  const repository = new TipRepository(api, configuration, new StorageDataSource(), createTestSession());
  await expect(repository.getTip('7/8')).rejects.toThrow(told);
  const path = 'bookings/7%2F8/tip_choice';
  const report = { path, body: { path, params: {} }, exception, message: exception, external_identifier: 'Tip' };
  expect(logException.mock.calls).toEqual([[report]]);
});
