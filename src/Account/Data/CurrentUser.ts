import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { type User, userRequest } from '../types';

interface Failure {
  /** The session id that the server was asked with. */
  sid: string;
  error: unknown;
}

/** The user whom the session belongs to, here and in the device's cache. Another session takes the record away at once. */
export class CurrentUser {
  static readonly anonymousTypeId = 1;
  static readonly storageKey = 'user_account';

  readonly record = new Observable<User | null>(null);
  private readonly sid: Observable<string | undefined>;
  /** The session id that the record belongs to. Empty as long as none is loaded. */
  private loadedSID = '';
  private load: { sid: string; outcome: Promise<Failure | undefined> } | undefined;
  /** How often the record has changed. */
  private changes = 0;

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly session: IAuthRepository,
  ) {
    this.sid = session.getSID();
    session.onSessionChange(this, (hasEnded) => {
      // The device may still be reading the id that it has stored, and remembers the user who belongs to it.
      if (hasEnded) this.forget();
    });
  }

  static read(user: User | null | undefined): User | null {
    if (!user) return null;
    const { type_id, membership } = user;
    // Of a membership that there is not some servers send an empty record, or an empty list.
    const isMember = Object.values(membership ?? {}).some((value) => value !== undefined);
    return {
      ...user,
      isAnonymous: type_id === CurrentUser.anonymousTypeId,
      membership: isMember ? membership : undefined,
    };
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
    this.loadedSID = this.sid.value ?? '';
    this.record.next(this.remembered ?? null);
  }

  /** Takes the whole record, as the server has sent it for the present session. */
  hold(user: User | null | undefined): void {
    this.loadedSID = this.sid.value ?? '';
    this.publish(CurrentUser.read(user));
  }

  /** Without a user there is nothing to change. */
  update(changes: Partial<User>): void {
    if (this.record.value) this.publish({ ...this.record.value, ...changes });
  }

  /** All callers of one session share a request. */
  private loadOnce(): Promise<Failure | undefined> {
    const sid = this.sid.value ?? '';
    if (this.load?.sid !== sid) this.load = { sid, outcome: this.request(sid) };
    return this.load.outcome;
  }

  private async request(sid: string): Promise<Failure | undefined> {
    const { changes } = this;
    const answer = await this.api.get<User>(userRequest).catch((error: unknown) => ({ sid, error }));
    if (this.load?.sid === sid) this.load = undefined;
    const current = this.sid.value;
    if (current === sid) {
      if ('error' in answer) return answer;
      // The answer may be older than what was saved meanwhile, and would take it back.
      if (changes !== this.changes) return this.loadOnce();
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

  private get remembered(): User | undefined {
    return this.session.getCopy(CurrentUser.storageKey);
  }

  private publish(user: User | null): void {
    this.changes++;
    this.session.keepCopy(CurrentUser.storageKey, user);
    this.record.next(user);
  }
}
