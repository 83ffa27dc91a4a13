import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import type { ICacheDataSource, IStorageDataSource } from '#/Core/Frame/Contracts/storage';
import { StateMap } from '#/Core/Frame/State/StateMap';
import { CacheDataSource } from '../Storage/CacheDataSource';
import { AuthRepository } from './AuthRepository';

/** For tests: a session that `setSID` ends. The cache is the device. */
export function createTestSession(sid = 'anna', cache: ICacheDataSource = new CacheDataSource()): AuthRepository {
  const storage = { get: async () => null, set: async () => null } as Partial<IStorageDataSource> as IStorageDataSource;
  const api = { setSID() {}, setLastSID() {} } as Partial<IAPIHTTPDataSource> as IAPIHTTPDataSource;
  cache.updateCache(StateMap.sid, sid);
  return new AuthRepository(storage, api, api as never, cache);
}

type Operation = (...values: unknown[]) => Promise<unknown>;

/** A test's own server, whose answers to a former session fail as those of the data source do. */
export function answerWithin(session: AuthRepository, server: object): IAPIHTTPDataSource {
  const operations = Object.entries(server as Record<string, Operation>).map(([name, operation]) => {
    const answer: Operation = async (...values) => {
      const expectSession = session.createSessionCheck();
      const answered = await operation(...values);
      expectSession();
      return answered;
    };
    return [name, answer] as const;
  });
  return Object.fromEntries(operations) as Partial<IAPIHTTPDataSource> as IAPIHTTPDataSource;
}
