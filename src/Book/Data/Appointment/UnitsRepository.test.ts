import type { APIRequest, IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { UnitsRepository } from './UnitsRepository';

test('professionals are loaded once for each contractor, and again where there were none and in another region', async () => {
  const paths: string[] = [];
  const get = async ({ path }: APIRequest) => {
    paths.push(path);
    return { data: path === 'contractors/8/units' ? [] : [{ id: 1, name: 'Mia', title: 'Masseuse' }] };
  };
  const region = new Observable('uk');
  const repository = new UnitsRepository(
    { get } as Partial<IAPIHTTPDataSource> as IAPIHTTPDataSource,
    { onSessionChange: () => ({ unsubscribe: () => {} }) },
    { getProfile: () => region },
  );
  const count = async (id?: number, phrase = '') =>
    (await repository.getUnits(phrase, 1, id === undefined ? id : { id })).values.length;
  expect([await count(7), await count(7, 'MASS'), await count(7, 'yoga')]).toEqual([1, 1, 0]);
  expect([await count(), await count(8), await count(8)]).toEqual([1, 0, 0]);
  expect(paths).toEqual(['contractors/7/units', 'units', 'contractors/8/units', 'contractors/8/units']);

  await count();
  paths.length = 0;
  region.next('aus');
  expect([await count(), await count()]).toEqual([1, 1]);
  expect(paths).toEqual(['units']);
});
