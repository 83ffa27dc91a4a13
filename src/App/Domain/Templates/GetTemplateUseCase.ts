import { IAccountRepositoryType, type IAccountRepository, type User } from '#/Account/types';
import {
  IAppConfigurationRepositoryType,
  IMenuRepositoryType,
  type IAppConfigurationRepository,
  type Id,
  type IMenuRepository,
  type MenuOption,
  type TemplateSection,
} from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IImagesRepositoryType, type IImagesRepository } from '#/Core/Frame/Contracts/images';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { endWith, release, type Handle } from '#/Core/Frame/Observables/ownership';
import { runOnBackground } from '#/Core/Frame/Timing/runOnBackground';
import { waitForImages } from '#/Core/Frame/Timing/waitForImages';
import { whenIdle } from '#/Core/Frame/Timing/whenIdle';
import { IGetPlayedMediaUseCaseType, type IGetPlayedMediaUseCase, type PlayedMedia } from '#/MediaLibrary/types';
import { getImages } from './getImages';
import { keepUnchanged } from './keepUnchanged';
import { prepareTemplates } from './prepareTemplates';
import type { IGetTemplateUseCase, TemplateState } from './types';

/** What a page is made of. The user counts as well: contents may be meant for one. */
type Sources = readonly [
  user: Observable<User | null>,
  content: Observable<TemplateSection[] | undefined>,
  media: Observable<PlayedMedia | null>,
];

const preload = { preload: true };

@injectable({
  dependencies: [
    IAppConfigurationRepositoryType,
    IAccountRepositoryType,
    IMenuRepositoryType,
    IGetPlayedMediaUseCaseType,
    IImagesRepositoryType,
  ],
})
export class GetTemplateUseCase implements IGetTemplateUseCase {
  readonly state = new Observable<TemplateState>();
  private following: Handle | undefined;

  constructor(
    private readonly appConfiguration: IAppConfigurationRepository,
    private readonly account: IAccountRepository,
    private readonly menu: IMenuRepository,
    private readonly getPlayedMedia: IGetPlayedMediaUseCase,
    private readonly images: IImagesRepository,
  ) {}

  execute(route?: string, id?: Id, reload?: boolean): Observable<TemplateState | undefined> {
    const option = this.menu.getMenuOptionSync(route ?? '', id);
    const shown = this.state.value?.data;
    // The last results of a search page belong to a phrase that is no longer in the search field.
    const hasPreview = option && !shown && option.type !== 'search';
    const data = hasPreview ? { option, content: prepareTemplates(this.menu.getContentSync(option)) } : shown;
    return this.begin(data, route, id, reload);
  }

  async preload(id: Id): Promise<Observable<TemplateSection[]>> {
    const content = await this.menu.getContent(await this.menu.getMenuOption(id));
    await this.preloadImages(content.value);
    return content;
  }

  private begin(
    data: TemplateState['data'],
    route?: string,
    id?: Id,
    reload?: boolean,
  ): Observable<TemplateState | undefined> {
    this.state.next({ loading: true, data });
    void runOnBackground(() => this.load(route, id, reload));
    return this.state;
  }

  private async load(route?: string, id?: Id, reload?: boolean): Promise<void> {
    try {
      const option = await this.getOption(route, id, reload);
      const media = await this.getPlayedMedia.execute({ updateOnLoading: true });
      const error = await this.loadContent(option, reload || option.type === 'search');
      // The page is followed also after a failure: another press on its tab may bring it.
      this.follow(option, [this.account.user, this.menu.contents.get(option.resource_name), media], () =>
        this.begin({ option, content: [] }, route, id),
      );
      this.state.update({ loading: false, error });
    } catch (error) {
      this.state.update({ loading: false, error: error as Error });
    }
  }

  /** Answers with what went wrong. */
  private async loadContent(option: MenuOption, reload?: boolean): Promise<Error | undefined> {
    try {
      const [content] = await Promise.all([this.menu.getContent(option, reload), reload && this.account.getUser(true)]);
      await this.preloadImages(content.value);
      return undefined;
    } catch (error) {
      return error as Error;
    }
  }

  private async getOption(route?: string, id?: Id, reload?: boolean): Promise<MenuOption> {
    if (id) {
      await this.menu.getMenuOptions(reload);
      return this.menu.getMenuOption(id);
    }
    if (route) return this.menu.getMenuOptionByScreen(route, reload);
    throw new Error('Wrong params for get template!');
  }

  private async preloadImages(sections: TemplateSection[]): Promise<void> {
    const params = this.appConfiguration.getImagePreloadParams();
    const { primary, secondary } = getImages(sections, params);
    // The start waits for the first page before it opens that, which waits again: the limit holds for both together.
    const waited = Math.max(0, ...primary.map((image) => this.images.getDownloadTime(image)));
    await waitForImages(this.images.downloadImages(primary, preload), Math.max(0, params.timeout - waited));
    // The page is drawn first. What fails loads again where it is shown.
    whenIdle(() => void this.images.downloadImages(secondary, preload).catch(() => undefined));
  }

  /** One page at a time: from now on the state holds this one, as it changes. */
  private follow(option: MenuOption, [user, content, media]: Sources, loadAnew: () => unknown): void {
    this.following?.unsubscribe();
    const owner = {};
    this.following = endWith(this, () => release(owner));
    let current = option;
    let isHeld = false;
    Observable.combine(owner, [user, content, media]).observe(owner, ([, sections, playedMedia]) => {
      const isGivenUp = isHeld && !sections;
      isHeld = !!sections;
      // The page that was given up is that of a customer who is gone.
      if (isGivenUp) return loadAnew();
      const content = keepUnchanged(this.state.value?.data?.content, prepareTemplates(sections, playedMedia));
      return this.state.update({ data: { option: current, content }, error: undefined });
    });
    // The option's title changes with the language.
    this.menu.getMenuOptionsSync().observe(owner, (options) => {
      const data = this.state.value?.data;
      current = options.find(({ id }) => id === option.id) ?? current;
      if (data && data.option !== current) this.state.update({ data: { ...data, option: current } });
    });
  }
}
