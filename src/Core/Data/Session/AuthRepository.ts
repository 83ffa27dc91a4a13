import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IAPIHTTPDataSourceType,
  ILegacyAPIHTTPDataSourceType,
  type IAPIHTTPDataSource,
  type ILegacyAPIHTTPDataSource,
} from '#/Core/Frame/Contracts/server';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import {
  ICacheDataSourceType,
  IStorageDataSourceType,
  type ICacheDataSource,
  type IStorageDataSource,
} from '#/Core/Frame/Contracts/storage';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { endWith, type Handle } from '#/Core/Frame/Observables/ownership';
import { StateMap } from '#/Core/Frame/State/StateMap';
import { StorageMap } from '#/Core/Frame/State/StorageMap';
import { onOtherTab } from '#/Platform/Storage/otherTabs';
import { canBeHeader } from '../Server/canBeHeader';
import { forgetEarlyAnswers } from '../Server/earlyAnswers';
import { SessionEnded } from '../Server/failures';
import { SessionCopies } from './SessionCopies';

/** Every request with an unusable id would fail. The warning leaves the id out, since a log must hold no secret. */
function isUsable(sid = ''): boolean {
  const isCarried = canBeHeader(sid);
  if (!isCarried) console.warn('A session id was ignored: it has letters that no request can carry');
  return isCarried;
}

/**
 * The session id lives in the cache's memory, where the host may write it too, and for the next start and the other tabs of
 * the browser in the device's storage. Whatever way it comes, every later request carries it.
 */
@injectable({
  type: 'singleton',
  dependencies: [IStorageDataSourceType, IAPIHTTPDataSourceType, ILegacyAPIHTTPDataSourceType, ICacheDataSourceType],
})
export class AuthRepository implements IAuthRepository {
  static readonly sidKey = StorageMap.sid;

  /** How often `setSID` has changed the session, by a sign-in or a sign-out. */
  private changes = 0;
  /** The latest read of the stored session id. The first one begins with the repository. */
  private restoration = Promise.resolve();
  /** The id that this tab shares with the device. While another one is in force, such as the host's, it follows no tab. */
  private storedSID = '';
  private follow = (goOn: () => void): void => goOn();
  /** The session id that requests carry. */
  private sid = '';
  private endedSessions = 0;
  private readonly forgets = new Set<(hasEnded: boolean) => void>();
  private readonly copies: SessionCopies;

  constructor(
    private readonly storage: IStorageDataSource,
    private readonly api: IAPIHTTPDataSource,
    private readonly legacyApi: ILegacyAPIHTTPDataSource,
    private readonly cache: ICacheDataSource,
  ) {
    this.copies = new SessionCopies(cache);
    // The first observer, so that all others can send requests at once. The host may write any text into the cache: with
    // one that no request can carry, requests go without a session.
    this.getSID().observe(this, (sid = '') => this.handOverSID(isUsable(sid) ? sid : ''));
    this.getLastSID().observe(this, (sid) => this.handOverLastSID(isUsable(sid) ? sid : ''));
    const otherTabs = onOtherTab(AuthRepository.sidKey, () => void this.restore(this.getSID()));
    endWith(this, () => otherTabs.remove());
  }

  getSID(): Observable<string | undefined> {
    const sid = this.cache.getCache<string>(StateMap.sid).data;
    if (!sid.value) this.restoration = this.restore(sid);
    return sid;
  }

  setSID(sid: string, isOfHost = false): Observable<string | undefined> {
    if (!isUsable(sid)) return this.getSID();
    this.changes++;
    // The id is stored before the observers hear of it: they may sign out again, and then theirs is the last word.
    this.storage.set(AuthRepository.sidKey, sid).then(
      () => {
        if (!isOfHost) this.storedSID = sid;
      },
      (error: unknown) => {
        console.warn('The next start will not know of this session', error);
        // Nor may it find the former one, whose customer may have signed out.
        this.storage.remove(AuthRepository.sidKey).catch(reportError);
      },
    );
    return this.cache.updateCache<string | undefined>(StateMap.sid, sid);
  }

  getLastSID(): Observable<string | undefined> {
    return this.cache.getCache<string>(StateMap.last_sid).data;
  }

  setLastSID(sid: string): Observable<string | undefined> {
    if (!isUsable(sid)) return this.getLastSID();
    this.handOverLastSID(sid);
    return this.cache.updateCache<string | undefined>(StateMap.last_sid, sid);
  }

  whenRestored(): Promise<void> {
    return this.restoration;
  }

  followOtherTabs(follow: (goOn: () => void) => void): void {
    this.follow = follow;
  }

  onSessionChange(owner: object, forget: (hasEnded: boolean) => void): Handle {
    this.forgets.add(forget);
    return endWith(owner, () => this.forgets.delete(forget));
  }

  createSessionCheck(): () => void {
    const { endedSessions } = this;
    return () => {
      if (endedSessions !== this.endedSessions) throw new SessionEnded();
    };
  }

  keepCopy(key: string, value: unknown): void {
    this.copies.keep(this.sid, key, value);
  }

  getCopy<T>(key: string): T | undefined {
    return this.copies.get(this.sid, key);
  }

  /** Takes the session over that an earlier run has left, or another tab of the browser has begun or ended. */
  private async restore(sid: Observable<string | undefined>): Promise<void> {
    const { changes } = this;
    try {
      const stored = (await this.storage.get(AuthRepository.sidKey)) ?? '';
      // A sign-in or sign-out during the read is newer than the stored id.
      const isOwn = changes !== this.changes || (sid.value ?? '') !== this.storedSID;
      if (isOwn || stored === this.storedSID || !isUsable(stored)) return;
      this.follow(() => {
        this.storedSID = stored;
        sid.next(stored);
      });
    } catch (error) {
      console.warn('The stored session could not be read', error);
    }
  }

  private handOverSID(sid: string): void {
    this.api.setSID(sid);
    this.legacyApi.setSID(sid);
    const former = this.sid;
    if (sid === former) return;
    this.sid = sid;
    if (former) {
      this.endedSessions++;
      this.copies.clear();
      forgetEarlyAnswers();
    } else {
      // What was loaded without a session is meant for all.
      this.copies.handOver(former, sid);
    }
    for (const forget of this.forgets) {
      try {
        forget(!!former);
      } catch (error) {
        // When one class fails, the others have to forget all the same.
        reportError(error);
      }
    }
  }

  private handOverLastSID(sid: string | undefined): void {
    this.api.setLastSID(sid);
    this.legacyApi.setLastSID(sid);
  }
}
