import type { APIRequest, IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { UnitsRepository } from './UnitsRepository';

test('professionals are loaded once for each contractor, and again where there were none', async () => {
  const paths: string[] = [];
  const get = async ({ path }: APIRequest) => {
    paths.push(path);
    return { data: path === 'contractors/8/units' ? [] : [{ id: 1, name: 'Mia', title: 'Masseuse' }] };
  };
  const repository = new UnitsRepository({ get } as Partial<IAPIHTTPDataSource> as IAPIHTTPDataSource, {
    onSessionChange: () => ({ unsubscribe: () => {} }),
  });
  const count = async (id?: number, phrase = '') =>
    (await repository.getUnits(phrase, 1, id === undefined ? id : { id })).values.length;
  expect([await count(7), await count(7, 'MASS'), await count(7, 'yoga')]).toEqual([1, 1, 0]);
  expect([await count(), await count(8), await count(8)]).toEqual([1, 0, 0]);
  expect(paths).toEqual(['contractors/7/units', 'units', 'contractors/8/units', 'contractors/8/units']);
});
