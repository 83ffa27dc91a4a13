import { ServerError, createError } from '#/Core/Data/Server/failures';
import type { IDebugRepository } from '#/Core/Frame/Contracts/debug';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { AddressRepository } from './AddressRepository';

test('a server without the search is not asked again, one that could not be reached is', async () => {
  const get = jest.fn();
  const send = jest.fn();
  const repository = new AddressRepository(
    { get } as Partial<IAPIHTTPDataSource> as IAPIHTTPDataSource,
    { send } as IDebugRepository,
  );
  const search = async () => (await repository.searchAddress('E1 6AN')).values;
  get.mockResolvedValueOnce({ data: [{ id: 1 }] });
  await expect(search()).resolves.toEqual([{ id: 1 }]);

  get.mockRejectedValueOnce(new ServerError(createError(100100, 'Connection error')));
  await expect(search()).resolves.toEqual([]);
  get.mockRejectedValueOnce(new ServerError({ error: [{ code: 404, message: 'Unknown path' }] }));
  await expect(search()).resolves.toEqual([]);
  await expect(search()).resolves.toEqual([]);
  expect(get).toHaveBeenCalledTimes(3);
  const error = { code: 404, message: 'Unknown path' };
  expect(send).toHaveBeenLastCalledWith({ type: 'search_address_error', data: { error } });
});
