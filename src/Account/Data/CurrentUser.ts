import type { APIResponse, IAPIHTTPDataSource, RequestParams } from '#/Core/Frame/Contracts/server';
import type { ICacheDataSource } from '#/Core/Frame/Contracts/storage';
import { shortHash } from '#/Core/Frame/Helpers/shortHash';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { User } from '../types';

interface Failure {
  /** The session id that the server was asked with. */
  sid: string;
  error: unknown;
}

const WHOLE_RECORD: RequestParams = { expand: ['all.all.all.all'], paging: { limit: 9999 } };

/**
 * The user whom the session belongs to, here and in the device's cache. Another session id takes the record away at
 * once, and what the server still answers to the former one changes nothing any more: it is about another customer.
 */
export class CurrentUser {
  static readonly anonymousTypeId = 1;
  static readonly storageKey = 'user_account';
  /**
   * Whose record that is: the host may start the application with the session of another customer. Only a short hash of the
   * session id, which must not lie in the device's files and cannot be found again from it.
   */
  static readonly sessionKey = 'user_account_session';

  readonly record = new Observable<User | null>(null);
  /** The session id that the record belongs to. Empty as long as none is loaded. */
  private loadedSID = '';
  private load: { sid: string; outcome: Promise<Failure | undefined> } | undefined;

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly cache: ICacheDataSource,
    private readonly sid: Observable<string | undefined>,
  ) {
    // The device may still be reading the id that it has stored: the first one takes nothing away.
    sid.observe(this, (current) => {
      if (this.loadedSID && current !== this.loadedSID) this.forget();
    });
  }

  /** Asks the server when the record is not loaded, and with `force` in any case. Without a session there is none. */
  async get(force: boolean): Promise<void> {
    const sid = this.sid.value;
    if (!sid) return this.forget();
    if (!force && this.loadedSID === sid) return undefined;
    const isJoined = this.load?.sid === sid;
    const failure = await this.loadOnce();
    // The caller that has begun the load hears of it. The others go on with the record that is held, but not with that
    // of another session.
    if (failure && !(isJoined && failure.sid === sid)) throw failure.error;
    return undefined;
  }

  /** Takes what the device remembers for loaded. */
  restore(): void {
    const sid = this.sid.value ?? '';
    const user = this.remembered;
    this.loadedSID = sid;
    this.record.next(user && this.cache.getCache(CurrentUser.sessionKey).data.value === shortHash(sid) ? user : null);
  }

  /** Takes the whole record, as the server has sent it for the present session. */
  hold(user: User | null | undefined): void {
    this.loadedSID = this.sid.value ?? '';
    this.publish(user ? { ...user, isAnonymous: user.type_id === CurrentUser.anonymousTypeId } : null);
  }

  /** Without a user there is nothing to change. */
  update(changes: Partial<User>): void {
    if (this.record.value) this.publish({ ...this.record.value, ...changes });
  }

  /** Hands on what the server answers, unless another session has begun meanwhile. */
  async take<T>(request: Promise<APIResponse<T>>, apply: (data: T | null | undefined) => void): Promise<void> {
    const sid = this.sid.value;
    const { data } = await request;
    if (this.sid.value === sid) apply(data);
  }

  /** All callers of one session share a request. */
  private loadOnce(): Promise<Failure | undefined> {
    const sid = this.sid.value ?? '';
    if (this.load?.sid !== sid) this.load = { sid, outcome: this.request(sid) };
    return this.load.outcome;
  }

  private async request(sid: string): Promise<Failure | undefined> {
    const answer = await this.api
      .get<User>({ path: 'user', params: WHOLE_RECORD })
      .catch((error: unknown) => ({ sid, error }));
    if (this.load?.sid === sid) this.load = undefined;
    const current = this.sid.value;
    if (current === sid) {
      if ('error' in answer) return answer;
      this.hold(answer.data);
      return undefined;
    }
    // The callers still want to know the user, who is another one by now.
    return current && current !== this.loadedSID ? this.loadOnce() : undefined;
  }

  private forget(): void {
    this.loadedSID = '';
    if (this.record.value || this.remembered) this.publish(null);
  }

  private get remembered(): User | null | undefined {
    return this.cache.getCache<User | null>(CurrentUser.storageKey).data.value;
  }

  private publish(user: User | null): void {
    this.cache.updateCache(CurrentUser.storageKey, user);
    this.cache.updateCache(CurrentUser.sessionKey, user && shortHash(this.sid.value ?? ''));
    this.record.next(user);
  }
}
