import { createError, findRefusal, isOfServer, ServerError } from '#/Core/Data/Server/failures';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IAPIHTTPDataSourceType,
  type APIErrorEntry,
  type APIFailure,
  type APIResponse,
  type IAPIHTTPDataSource,
} from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { endWith } from '#/Core/Frame/Observables/ownership';
import { listProviders } from './listProviders';
import { readTokenPayload } from './readTokenPayload';
import {
  GUEST_TYPE,
  IAuthConfigurationRepositoryType,
  type IAuthConfigurationRepository,
  type ISignRepository,
  type RegisterTokenInfo,
  type SID,
  type SignInRequest,
  type SignUpRequest,
  type SocialProvider,
} from './types';

/** In milliseconds. Customers who sign in by e-mail don't wait any longer for the other ways. */
const PATIENCE = 2000;

@injectable({
  type: 'singleton',
  dependencies: [IAPIHTTPDataSourceType, IAuthRepositoryType, IAuthConfigurationRepositoryType],
})
export class SignRepository implements ISignRepository {
  hasServerAnswered = false;
  private readonly socialProviders = new Observable<SocialProvider[]>([]);
  private hasSocialProviders = false;
  private isLoadingSocialProviders = false;
  private readonly invalidAuthorization = new Observable<APIErrorEntry | null>(null);
  private lastSID = '';

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly session: IAuthRepository,
    private readonly configuration: IAuthConfigurationRepository,
  ) {
    endWith(
      this,
      api.addInterceptor((answer, isOfPresentSession) => {
        this.hasServerAnswered ||= isOfServer(answer);
        if (isOfPresentSession) this.watchAuthorization(answer);
      }),
    );
    session.getSID().observe(this, (sid = '') => {
      if (sid === this.lastSID) return;
      this.lastSID = sid;
      this.clearInvalidAuthorization();
    });
  }

  async signIn(request: SignInRequest): Promise<SID> {
    if (!request.social) return this.beginSession('login', { ...request });
    await this.saveSocialLogin(request);
    // The body is sent as JSON, which leaves out what is undefined.
    return this.beginSession('login', { social: { ...request.social, first_name: undefined, last_name: undefined } });
  }

  async saveSocialLogin(request: SignInRequest): Promise<SignInRequest> {
    const { id_token, first_name, last_name } = request.social ?? {};
    if (!id_token || !(first_name || last_name)) return request;
    const { sub } = readTokenPayload(id_token);
    if (sub) {
      const value = JSON.stringify({ first_name: first_name || undefined, last_name: last_name || undefined });
      await this.ask('post', 'key_value_store', { key: sub, value });
    }
    return request;
  }

  signUp(request: SignUpRequest): Promise<SID> {
    return this.beginSession('register', { ...request });
  }

  async anonymousSignIn(): Promise<SID> {
    const former = this.session.getSID().value;
    const sid = await this.requestSession('register', { type_id: GUEST_TYPE });
    // A link may have signed the customer in meanwhile, and they are no guest any more.
    return this.session.getSID().value === former ? this.session.setSID(sid) : this.session.getSID();
  }

  logout(): Promise<SID> {
    return this.anonymousSignIn();
  }

  autoLogin(email: string, auto_login_token: string): Promise<SID> {
    return this.beginSession('login', { email, auto_login_token });
  }

  async enablePushNotifications(): Promise<SID> {
    await this.api.post({
      path: 'user/preferences',
      data: { allow_mk_push_notification: true },
      params: { return: 'object', expand: ['all.all.all.all'] },
    });
    return this.session.getSID();
  }

  async getRegisterTokenInfo(token: string): Promise<RegisterTokenInfo> {
    const { data } = await this.ask<RegisterTokenInfo>('get', serverPath`register_token_infos/id:${token}`);
    return data ?? {};
  }

  async recoverPassword(token: string, password: string, confirm_password: string): Promise<{ email: string }> {
    const passwords = { token, password, confirm_password };
    const { data } = await this.ask<{ username?: string }>('post', 'reset_password', passwords);
    return { email: data?.username ?? '' };
  }

  resetPassword(email: string): Promise<APIResponse> {
    return this.ask('post', 'request_reset_password', { email });
  }

  requestAutoLoginToken(email: string): Promise<APIResponse> {
    return this.ask('post', 'request_auto_login_token', { email });
  }

  claimAccount(email: string): Promise<APIResponse> {
    return this.ask('post', 'claim_account', { email });
  }

  getSocialProviders(): Observable<SocialProvider[]> {
    if (!this.hasSocialProviders && !this.isLoadingSocialProviders) void this.loadSocialProviders();
    return this.socialProviders;
  }

  getInvalidAuthorization(): Observable<APIErrorEntry | null> {
    return this.invalidAuthorization;
  }

  clearInvalidAuthorization(): void {
    if (this.invalidAuthorization.value) this.invalidAuthorization.next(null);
  }

  /**
   * Guests ask within their session, since all that they have saved comes into the account. A session that the server has
   * refused stays out: it could refuse the sign-in, too.
   */
  private ask<T>(method: 'get' | 'post', path: string, data?: Record<string, unknown>): Promise<APIResponse<T>> {
    const sid = this.invalidAuthorization.value ? '' : undefined;
    return this.api[method]<T>({ path, data, outlivesSession: true, isOfSignIn: true, sid });
  }

  private async beginSession(path: string, data: Record<string, unknown>): Promise<SID> {
    return this.session.setSID(await this.requestSession(path, data));
  }

  private async requestSession(path: string, data: Record<string, unknown>): Promise<string> {
    const answer = await this.ask<{ session?: { sid?: string } }>('post', path, data);
    const sid = answer.data?.session?.sid;
    // An empty id would sign the customer out.
    if (!sid) throw new ServerError(createError(-1));
    return sid;
  }

  private async loadSocialProviders(): Promise<void> {
    this.isLoadingSocialProviders = true;
    const timer = setTimeout(() => this.showEmailForm(), PATIENCE);
    try {
      const { data } = await this.ask('get', 'social_providers');
      const providers = listProviders(data, this.configuration.getHasEmailAuth().value);
      this.hasSocialProviders = providers.length > 0;
      this.socialProviders.next(providers);
    } catch (error) {
      // The next call asks again.
      console.warn('The ways to sign in are not known yet', error);
      this.showEmailForm();
    } finally {
      clearTimeout(timer);
      this.isLoadingSocialProviders = false;
    }
  }

  /** The e-mail form needs nothing of the server's list. */
  private showEmailForm(): void {
    if (this.socialProviders.value.length > 0) return;
    this.socialProviders.next(listProviders([], this.configuration.getHasEmailAuth().value));
  }

  private watchAuthorization(answer: APIResponse | APIFailure): void {
    const refusal = findRefusal(answer);
    if (refusal) this.invalidAuthorization.next(refusal);
  }
}
