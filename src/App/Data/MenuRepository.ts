/*
 * Holds the menus and the contents of their pages in memory, publishes them through observables
 * and keeps copies on the device. Options of every position share one list, while contents are
 * filed by resource path. A loaded page passes through keepContent, which completes it and stores
 * the copy, and then through `show`, which holds it back while a search is running on that path.
 * Search results are published directly and are not stored. For a search to act on a page's
 * content, the page's `resource_name` has to equal the path built from its id.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { IDebugRepositoryType, type IDebugRepository } from '#/Core/Frame/Contracts/debug';
import { IImagesRepositoryType, type IImagesRepository } from '#/Core/Frame/Contracts/images';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { ICacheDataSourceType, type ICacheDataSource } from '#/Core/Frame/Contracts/storage';
import { isOnline } from '#/Core/Frame/Helpers/isOnline';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { orCopy } from '#/Core/Frame/Helpers/orCopy';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import { EventBus } from '#/Core/Frame/Observables/EventBus';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { waitForImages } from '#/Core/Frame/Timing/waitForImages';
import { whenIdle } from '#/Core/Frame/Timing/whenIdle';
import { randomUUID } from '#/Platform/Device/uuid';
import { keepSearchField } from './keepSearchField';
import {
  IAppConfigurationRepositoryType,
  type IAppConfigurationRepository,
  type Id,
  type IMenuRepository,
  type MenuOption,
  type TemplateSection,
} from './types';

const FAVOURITES = ['favorites', 'favourites'];

/**
 * Copies are filed by id and not by path. The number 12 and the text "12" give the same key, so
 * endSearch finds what getContent has kept whichever form it is given.
 */
const getCacheKey = (id: Id): string => `menu_${id}`;

/** A section whose items are no list, such as the {} of an empty one, would take the whole page with it. */
const readRecords = <T>(list: T[]): T[] => (Array.isArray(list) ? list.filter(isRecord) : []);

const hasId =
  (id: Id) =>
  (option: MenuOption): boolean =>
    isSameId(option.id, id);

/**
 * The tokens stand in the order of the constructor's parameters; a new one belongs at the same
 * place in both. As a singleton the class lets its callers share running loads and searches.
 */
@injectable({
  type: 'singleton',
  dependencies: [
    IAPIHTTPDataSourceType,
    ICacheDataSourceType,
    IDebugRepositoryType,
    IImagesRepositoryType,
    IConfigurationRepositoryType,
    IAppConfigurationRepositoryType,
    IAuthRepositoryType,
  ],
})
export class MenuRepository implements IMenuRepository {
  static readonly storageKey = 'menu_options';

  readonly menuOptions = new Observable<MenuOption[]>([]);
  /**
   * Derived from `menuOptions` by the observer in the constructor and not set elsewhere in this
   * class.
   */
  readonly secondaryMenuOptions = new Observable<MenuOption[]>([]);
  readonly contents = new EventBus<TemplateSection[]>();
  /**
   * Set by the first successful answer for the menus and not reset afterwards. getContent takes it
   * as the sign that waiting for the server is worthwhile.
   */
  hasLoadedMenus = false;
  /** Of all pages that links have opened: each new list of menus takes the place of their records. */
  private readonly linkedIds = new Set<Id>();
  /** The pages on their way. After a sign-in the open page and what leads to it ask for the same one. */
  private readonly loads = new Map<string, Promise<Observable<TemplateSection[]>>>();
  /** The latest search on each page whose search field holds a phrase. */
  private readonly searches = new Map<string, object>();

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly cache: ICacheDataSource,
    private readonly debug: IDebugRepository,
    private readonly images: IImagesRepository,
    private readonly configuration: IConfigurationRepository,
    private readonly appConfiguration: IAppConfigurationRepository,
    private readonly session: IAuthRepository,
  ) {
    session.onSessionChange(this, (hasEnded) => {
      // Pages may be meant for one customer, such as their favourites. A first session goes on with those of the start.
      if (!hasEnded) return;
      // An entry left over would make `show` hold back that page for the next customer.
      this.searches.clear();
      // Otherwise a page opened now would join a request made for the customer before.
      this.loads.clear();
      this.contents.clear();
    });
    this.menuOptions.observe(this, (options) => {
      this.secondaryMenuOptions.next(options.filter(({ position }) => position === 'secondary'));
    });
  }

  /**
   * A failed request does not reject: it is reported, and callers get the list as it was, perhaps
   * empty. An empty list counts as not loaded, so the next call asks again.
   */
  async getMenuOptions(reload = false): Promise<Observable<MenuOption[]>> {
    // A page that a link has opened is no menu yet.
    const isLoaded = this.menuOptions.value.some(({ position }) => position !== 'hidden');
    if (isLoaded && !reload) return this.menuOptions;
    try {
      const options = await this.loadMenuOptions();
      this.hasLoadedMenus = true;
      this.menuOptions.next(options);
      this.cache.updateCache(MenuRepository.storageKey, options);
      // Comes last because it may take until the timeout. By then observers have the new menus and
      // the cache has been given them.
      await this.preloadIcons(options);
    } catch (error) {
      this.debug.send({ type: 'menu_error', data: { error } });
    }
    return this.menuOptions;
  }

  getMenuOptionsSync(): Observable<MenuOption[]> {
    return this.menuOptions;
  }

  /**
   * Replaces the whole list in memory, with an empty one if nothing is stored, so it belongs
   * before the first load. `hasLoadedMenus` stays as it is, and kept pages can still be shown
   * without waiting.
   */
  getCachedMenuOptions(): Observable<MenuOption[]> {
    return this.menuOptions.next(this.cache.getCache<MenuOption[]>(MenuRepository.storageKey).data.value ?? []);
  }

  async getSecondaryMenuOptions(): Promise<Observable<MenuOption[]>> {
    await this.getMenuOptions();
    return this.secondaryMenuOptions;
  }

  /**
   * Looks among the application's own entries first, even with `reload`, then in the list, then on
   * the server. A page from the server is also added to the list.
   */
  async getMenuOption(id: Id, reload = false): Promise<MenuOption> {
    const own = [this.getBuildInformationOption(), this.getLoginMenuOption(), this.getLogoutMenuOption()];
    const present = own.find(hasId(id)) ?? (reload ? undefined : this.menuOptions.value.find(hasId(id)));
    if (present) return present;
    const { data } = await this.api.get<MenuOption>({ path: serverPath`menus/${id}` });
    if (!data) throw new Error('Menu option is not found!');
    // Looked up after the request, since the menus may have changed while it was running.
    const known = this.menuOptions.value.find(hasId(id));
    const isInMenu = known && known.position !== 'hidden';
    const option: MenuOption = isInMenu ? data : { ...data, position: 'hidden' };
    // Takes the id from the answer, not the caller's: a set would hold 20 and "20" as two pages.
    if (!isInMenu) this.linkedIds.add(data.id);
    this.upsertMenuOption(option);
    return option;
  }

  /**
   * As getMenuOptions does not reject, a failed first load also ends in "Menu is not found!".
   */
  async getMenuOptionByScreen(route: string, reload?: boolean): Promise<MenuOption> {
    const option = (await this.getMenuOptions(reload)).value.find(({ screen_name }) => screen_name === route);
    if (!option) throw new Error('Menu is not found!');
    return option;
  }

  getMenuOptionSync(route: string, id?: Id): MenuOption | undefined {
    return this.menuOptions.value.find((option) => (id ? option.id === id : option.screen_name === route));
  }

  /**
   * With 20, 21 and 22 opened by links and a menu of 1 and 21, it asks for 20 and 22. If only 20
   * is answered, the list becomes 1, 21, 20.
   */
  async reloadLinkedOptions(): Promise<void> {
    const menus = this.menuOptions.value.filter(({ position }) => position !== 'hidden');
    const ids = [...this.linkedIds].filter((id) => !menus.some(hasId(id)));
    if (ids.length === 0) return;
    const { responses } = await this.api.batchGet(ids.map((id) => ({ path: serverPath`menus/${id}` })));
    const linked = responses.flatMap((answer): MenuOption[] =>
      'data' in answer && answer.data ? [{ ...answer.data, position: 'hidden' }] : [],
    );
    // Removes the older records of the pages just answered, so that appending the new ones makes
    // no duplicates. A page whose request failed keeps the record it has, if there is one.
    const others = this.menuOptions.value.filter(({ id }) => !linked.some(hasId(id)));
    this.menuOptions.next([...others, ...linked]);
  }

  upsertMenuOption(option: MenuOption): Observable<MenuOption[]> {
    const options = [...this.menuOptions.value];
    const index = options.findIndex(hasId(option.id));
    // A known id is replaced where it stands; an unknown one gets the index just past the end. The
    // work is done on a copy, so the array that observers hold does not change under them.
    options[index < 0 ? options.length : index] = option;
    return this.menuOptions.next(options);
  }

  /**
   * Content in memory is returned at once unless `reload` is set. Without a connection a kept copy
   * is enough and no request is sent; without a copy the server is tried regardless.
   */
  async getContent(option: MenuOption, reload = false): Promise<Observable<TemplateSection[]>> {
    const { resource_name: resource } = option;
    if (!reload && this.contents.has(resource)) return this.getContentOf(resource);
    const kept = this.getKeptContent(option.id);
    if (kept && !(await isOnline())) return this.show(resource, kept);
    // Joins a request already under way for this path. A reload starts its own, as the running one
    // may have begun before the change that the caller wants to see.
    const load = (!reload && this.loads.get(resource)) || this.loadContent(option);
    if (!kept || reload || this.hasLoadedMenus) {
      // The copy stands in when the server could not be reached, for instance behind a 502 from a
      // gateway. A refusal such as 403, or a missing copy, still rejects.
      return load.catch((error: Error) => this.show(resource, orCopy(kept)(error)));
    }
    // When the start has not reached the server, no page waits for it: the customer would wait in vain once more for
    // each. What comes after all takes the place of the copy.
    load.catch(() => undefined);
    return this.show(resource, kept);
  }

  /**
   * An empty list may mean an empty page or one that is not loaded; checkLoadedOptions tells them
   * apart.
   */
  getContentSync({ resource_name }: MenuOption): TemplateSection[] {
    return this.contents.get(resource_name).value ?? [];
  }

  /**
   * Returns the options it was given, including those whose request failed.
   */
  async getMultipleContents(options: MenuOption[]): Promise<MenuOption[]> {
    if (options.length === 0) return options;
    const { responses } = await this.api.batchGet(options.map(({ resource_name }) => ({ path: resource_name })));
    options.forEach((option, index) => {
      const answer = responses[index];
      // Answers are paired with options by position. A failed one, or one that is no list, is
      // skipped and leaves both the page and its copy alone.
      if (answer && 'data' in answer && Array.isArray(answer.data)) this.keepContent(option, answer.data);
    });
    return options;
  }

  checkLoadedOptions(options: MenuOption[]): MenuOption[] {
    return options.filter(({ resource_name }) => this.contents.has(resource_name));
  }

  async search(id: Id, phrase: string): Promise<Observable<TemplateSection[]>> {
    const path = serverPath`menus/${id}/content`;
    // An empty object serves as a mark of identity: a later search on this path puts another in
    // its place, and endSearch or the end of the session removes it. In each case the comparison
    // below fails and the late answer is dropped.
    const search = {};
    this.searches.set(path, search);
    const { data } = await this.api.get<TemplateSection[]>({ path, params: { query: { filter: { phrase } } } });
    // Short phrases find more, and often answer later than the longer ones that the customer has typed since.
    if (search === this.searches.get(path)) {
      // Without a phrase the answer is the page itself.
      if (!phrase) this.searches.delete(path);
      const found = this.transformTemplates(Array.isArray(data) ? data : []);
      // Uses `publish`, because `show` would hold the results back while this search is
      // registered.
      this.publish(path, keepSearchField(this.contents.get(path).value ?? [], found));
    }
    return this.getContentOf(path);
  }

  /**
   * Does nothing if no search is registered. Otherwise it brings back the latest copy without a
   * request, including what was loaded during the search. If there is no copy, the results stay in
   * view.
   */
  endSearch(id: Id): void {
    const path = serverPath`menus/${id}/content`;
    const kept = this.getKeptContent(id);
    if (this.searches.delete(path) && kept) this.publish(path, kept);
  }

  async getFavouritesContent(): Promise<Observable<TemplateSection[]>> {
    const option = await this.findFavourites();
    if (!option) throw new Error('Favourites is not found!');
    // The reload makes each call ask the server, even if the page is already in memory.
    return this.getContent(option, true);
  }

  async getHasFavouritesMenuOption(): Promise<boolean> {
    return Boolean(await this.findFavourites());
  }

  hasLogin(): boolean {
    return this.menuOptions.value.some(({ type }) => type === 'login');
  }

  hasLogout(): boolean {
    return this.menuOptions.value.some(({ type }) => type === 'logout');
  }

  getLoginMenuOption(): MenuOption {
    return this.createOption(-20, 'login', 'Login');
  }

  getLogoutMenuOption(): MenuOption {
    return this.createOption(-10, 'logout', 'Logout');
  }

  getBuildInformationOption(): MenuOption {
    return { ...this.createOption(-30, 'build_information', 'Build Information'), resource_name: '' };
  }

  /**
   * Changes the sections in place and returns the same array. Only items get ids, not the sections
   * at the top level.
   */
  transformTemplates(sections: TemplateSection[]): TemplateSection[] {
    for (const { content } of sections) {
      if (content?.items) content.items = readRecords(content.items);
      for (const item of content?.items ?? []) {
        // A missing id, 0 or an empty text is replaced. keepContent stores the page after this
        // step, so a page shown from its copy has the same ids again.
        item.id ||= randomUUID();
        // The items of a tab are sections.
        if (item.content?.items) item.content.items = this.transformTemplates(readRecords(item.content.items));
      }
    }
    return sections;
  }

  /**
   * The application's texts for the component override the customer's general ones: "Sign in" in
   * general and "Come in" for "more" give "Come in". Absent parts add nothing.
   */
  getLocalization(componentName: string): Record<string, string> {
    const { customer, application } = this.configuration.configuration.value;
    return { ...customer?.texts?.general, ...application?.components?.[componentName] };
  }

  /** Loads the icons of the menu that is always in sight. Those of the "More" list can wait. */
  private async preloadIcons(options: readonly MenuOption[]): Promise<void> {
    // Called with false it takes whatever is not primary, hidden pages included. Options without
    // an icon drop out, as flatMap leaves nothing of an empty list.
    const download = (isPrimary: boolean) => {
      const shown = options.filter(({ position }) => (position === 'primary') === isPrimary);
      const icons = shown.flatMap(({ icon_url: icon }) => icon || []);
      return this.images.downloadImages(icons, { preload: true });
    };
    await waitForImages(download(true), this.appConfiguration.getImagePreloadParams().timeout);
    // Nobody waits for this download, so its failure has to be caught here or it would surface as
    // an unhandled rejection.
    whenIdle(() => void download(false).catch(() => undefined));
  }

  private async loadMenuOptions(): Promise<MenuOption[]> {
    const { data } = await this.api.get<MenuOption[]>({ path: 'menus' });
    // Thrown before anything is replaced, so getMenuOptions reports it and the present menus stay.
    if (!Array.isArray(data)) throw new Error('Failed to load menu!');
    // The application has entries of its own for these.
    const options = data.filter(({ type }) => type !== 'login' && type !== 'logout');
    return options.map((option) => ({
      ...option,
      type: option.type || 'dynamic',
      position: option.position || 'primary',
    }));
  }

  private loadContent(option: MenuOption): Promise<Observable<TemplateSection[]>> {
    const { resource_name: resource } = option;
    const load = this.requestContent(option).finally(() => {
      // Removes its own entry and no other: a reload may have put a newer request in this place,
      // and callers still need to find that one.
      if (this.loads.get(resource) === load) this.loads.delete(resource);
    });
    this.loads.set(resource, load);
    return load;
  }

  private async requestContent(option: MenuOption): Promise<Observable<TemplateSection[]>> {
    const { data } = await this.api.get<TemplateSection[]>({ path: option.resource_name });
    if (!Array.isArray(data)) throw new Error('Failed to load screen content!');
    return this.keepContent(option, data);
  }

  private async findFavourites(): Promise<MenuOption | undefined> {
    return (await this.getMenuOptions()).value.find(({ type = '' }) => FAVOURITES.includes(type));
  }

  private keepContent(option: MenuOption, sections: TemplateSection[]): Observable<TemplateSection[]> {
    const content = this.transformTemplates(sections);
    // Stored even while a search hides the new content, since endSearch takes the page from here.
    this.session.keepCopy(getCacheKey(option.id), content);
    return this.show(option.resource_name, content);
  }

  private getKeptContent(id: Id): TemplateSection[] | undefined {
    return this.session.getCopy(getCacheKey(id));
  }

  /** Results stay for as long as their phrase stands in the field. What comes meanwhile is shown after the search. */
  private show(resource: string, sections: TemplateSection[]): Observable<TemplateSection[]> {
    return this.searches.has(resource) ? this.getContentOf(resource) : this.publish(resource, sections);
  }

  private publish(resource: string, sections: TemplateSection[]): Observable<TemplateSection[]> {
    // Passes the new value to the observable of this path, so those who already hold it are told.
    this.contents.next(resource, sections);
    return this.getContentOf(resource);
  }

  private getContentOf(resource: string): Observable<TemplateSection[]> {
    // Callers get it only once it is filled, so the type need not allow for an absent value.
    return this.contents.get(resource) as Observable<TemplateSection[]>;
  }

  /**
   * One name serves as type, route and resource, and as the key of the title among the texts for
   * "more". An empty text falls back to the given title.
   */
  private createOption(id: number, name: string, title: string): MenuOption {
    return {
      id,
      title: this.getLocalization('more')[name] || title,
      type: name,
      position: 'secondary',
      screen_name: name,
      resource_name: name,
    };
  }
}
