import { ServerError } from '#/Core/Data/Server/failures';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import {
  IAPIHTTPDataSourceType,
  type APIFailure,
  type IAPIHTTPDataSource,
  type RequestParams,
} from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { createReasons } from '#/Core/Frame/Helpers/createReasons';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { release, type Handle } from '#/Core/Frame/Observables/ownership';
import { AccountConfig } from '../AccountConfig';
import type {
  Address,
  Change,
  Contacts,
  DeletionReply,
  DeletionRequest,
  IAccountRepository,
  PasswordChange,
  Phone,
  User,
} from '../types';
import { CurrentUser } from './CurrentUser';
import { choose, getComment } from './deletionChoices';
import { IAccountConfigurationRepositoryType, type IAccountConfigurationRepository } from './types';

/** The lists in the user's record that have server paths of their own, of the same names. */
type List = 'addresses' | 'phones';
type Entry = Address | Phone;

const OBJECT: RequestParams = { return: 'object' };
const EXPANDED_OBJECT: RequestParams = { ...OBJECT, expand: ['all.all.all.all'] };

@injectable({
  type: 'singleton',
  dependencies: [
    IAPIHTTPDataSourceType,
    IAccountConfigurationRepositoryType,
    IConfigurationRepositoryType,
    IAuthRepositoryType,
  ],
})
export class AccountRepository implements IAccountRepository {
  readonly user: Observable<User | null>;
  private readonly current: CurrentUser;
  private readonly contacts = new Observable<Contacts>({ email: '', countryCode: '', addresses: [], phones: [] });
  private readonly language = new Observable('');
  private readonly deleteChoiceItems = new Observable<ChoiceItem[]>([]);
  private reasons: Handle | undefined;

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly accountConfiguration: IAccountConfigurationRepository,
    private readonly configuration: IConfigurationRepository,
    auth: IAuthRepository,
  ) {
    this.current = new CurrentUser(api, auth);
    this.user = this.current.record;
    configuration.getCountryCode().observe(this, (countryCode) => this.contacts.update({ countryCode }));
    this.user.observe(this, (user) => {
      const email = (!user?.isAnonymous && user?.username) || '';
      this.contacts.update({ email, addresses: user?.addresses ?? [], phones: user?.phones ?? [] });
      this.language.next(user?.language ?? '');
    });
  }

  onDestroy(): void {
    release(this.current);
  }

  async getUser(force = false): Promise<Observable<User | null>> {
    await this.current.get(force);
    return this.user;
  }

  getCachedUser(): Observable<User | null> {
    this.current.restore();
    return this.user;
  }

  async getUserOf(sid: string): Promise<User | null> {
    const { data } = await this.api.get<User>({ path: 'user', sid });
    return CurrentUser.read(data);
  }

  async saveUser(changes: Partial<User>): Promise<Observable<User | null>> {
    const { data } = await this.api.post<User>({ path: 'user', data: changes, params: EXPANDED_OBJECT });
    this.current.hold(data);
    return this.user;
  }

  updateLocalUser(changes: Partial<User>): Observable<User | null> {
    this.current.update(changes);
    return this.user;
  }

  async saveAvatar(uri: string): Promise<Observable<User | null>> {
    const { token } = await this.api.uploadFile(uri);
    const { data } = await this.api.post<User['avatar']>({ path: 'avatar', data: { token }, params: OBJECT });
    this.current.update({ avatar: data ?? undefined });
    return this.user;
  }

  async changePassword({
    oldPassword: old_password,
    newPassword: new_password,
    confirmPassword: confirm_new_password,
  }: PasswordChange): Promise<Observable<User | null>> {
    await this.api.post({ path: 'change_password', data: { old_password, new_password, confirm_new_password } });
    return this.user;
  }

  async getLanguage(force?: boolean): Promise<Observable<string>> {
    await this.current.get(!!force);
    return this.language;
  }

  async saveLanguage(language: string): Promise<Observable<string>> {
    await this.saveUser({ language });
    return this.language;
  }

  async getContacts(): Promise<Observable<Contacts>> {
    await this.current.get(false);
    return this.contacts;
  }

  getAddresses(): Promise<Observable<Contacts>> {
    return this.loadEntries('addresses');
  }

  saveAddress(address: Partial<Address>): Promise<Observable<Contacts>> {
    return this.saveEntry('addresses', address);
  }

  deleteAddress(id: Address['id']): Promise<Observable<Contacts>> {
    return this.deleteEntry('addresses', id);
  }

  updateAddresses(changes: Array<Change<Address>>): Promise<Observable<Contacts>> {
    return this.updateEntries('addresses', changes);
  }

  getPhones(): Promise<Observable<Contacts>> {
    return this.loadEntries('phones');
  }

  savePhone(value: string, isDefault: boolean): Promise<Observable<Contacts>> {
    return this.saveEntry('phones', { value, default: isDefault });
  }

  deletePhone(id: Phone['id']): Promise<Observable<Contacts>> {
    return this.deleteEntry('phones', id);
  }

  updatePhones(changes: Array<Change<Phone>>): Promise<Observable<Contacts>> {
    return this.updateEntries('phones', changes);
  }

  async getDeleteChoiceItems(): Promise<Observable<ChoiceItem[]>> {
    const reasons = await this.accountConfiguration.getDeleteReasons();
    // A form that asks for the reasons anew begins with the business's own choice again.
    this.reasons?.unsubscribe();
    this.reasons = reasons.observe(this, (list) => {
      this.deleteChoiceItems.next(createReasons(list, this.getCommentLabel()));
    });
    return this.deleteChoiceItems;
  }

  async updateDeleteChoiceItems(item: ChoiceItem): Promise<Observable<ChoiceItem[]>> {
    return this.deleteChoiceItems.next(choose(this.deleteChoiceItems.value, item));
  }

  async deleteUser({ password, comment }: DeletionRequest): Promise<DeletionReply> {
    const data = { password, comment: comment || getComment(this.deleteChoiceItems.value) };
    const { success } = await this.api.post({ path: 'request_delete_account', data });
    return { title: 'Success', message: success?.[0]?.message ?? '' };
  }

  private async loadEntries(list: List): Promise<Observable<Contacts>> {
    const { data } = await this.api.get<Entry[]>({ path: list, params: EXPANDED_OBJECT });
    this.current.update({ [list]: data ?? [] });
    return this.contacts;
  }

  private async saveEntry(list: List, data: Partial<Entry>): Promise<Observable<Contacts>> {
    const { data: saved } = await this.api.post<Entry>({ path: list, data, params: EXPANDED_OBJECT });
    if (saved) {
      const entries = this.getEntries(list);
      // One that was in the list before has been changed, and keeps its place.
      const isKnown = entries.some(({ id }) => id === saved.id);
      const changed = entries.map((entry) => (entry.id === saved.id ? saved : entry));
      this.current.update({ [list]: isKnown ? changed : [...entries, saved] });
    }
    return this.contacts;
  }

  private async deleteEntry(list: List, id: Entry['id']): Promise<Observable<Contacts>> {
    await this.api.delete({ path: list, data: { id } });
    this.current.update({ [list]: this.getEntries(list).filter((entry) => entry.id !== id) });
    return this.contacts;
  }

  private getEntries(list: List): Entry[] {
    return this.user.value?.[list] ?? [];
  }

  private async updateEntries(list: List, changes: Array<Change<Entry>>): Promise<Observable<Contacts>> {
    const toRequest = ({ id, ...data }: Change<Entry>) => ({
      path: serverPath`${list}/${id}`,
      data,
      params: EXPANDED_OBJECT,
    });
    const { responses } = await this.api.batchPost(changes.map(toRequest));
    // The list is loaded also when the server has refused a change: the others are made, and the default mark has left
    // an entry that no request names.
    await this.loadEntries(list);
    const refusal = responses.find((response): response is APIFailure => 'error' in response);
    if (refusal) throw new ServerError(refusal);
    return this.contacts;
  }

  private getCommentLabel(): string {
    const { customer, [AccountConfig.moduleName]: account } = this.configuration.configuration.value;
    const own = account?.components?.deletion;
    const { comment, please_specify } = { ...customer?.texts?.general, ...own };
    return comment || please_specify || 'Please specify';
  }
}
