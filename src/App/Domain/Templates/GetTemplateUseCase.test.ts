import type { IAccountRepository, User } from '#/Account/types';
import type { IAppConfigurationRepository, IMenuRepository, MenuOption, TemplateSection } from '#/App/Data/types';
import { ImagesRepository } from '#/Core/Data/Images/ImagesRepository';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { IImagesRepository } from '#/Core/Frame/Contracts/images';
import type { IStorageDataSource } from '#/Core/Frame/Contracts/storage';
import { EventBus } from '#/Core/Frame/Observables/EventBus';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { liveCount, release } from '#/Core/Frame/Observables/ownership';
import type { PlayedMedia } from '#/MediaLibrary/types';
import { GetTemplateUseCase } from './GetTemplateUseCase';

const home: MenuOption = { id: 1, screen_name: 'home', resource_name: 'menus/1/content' };
const sleep: MenuOption = { id: 2, screen_name: 'sleep', resource_name: 'menus/2/content' };
const find: MenuOption = { id: 3, screen_name: 'find', resource_name: 'menus/3/content', type: 'search' };
const link = 'screen=media&element_id=12';
const page = (title: string): TemplateSection[] => [
  { template: 'list', content: { title, items: [{ id: 1, deep_link: link }] } },
];

function create({ isKept = true, timeout = 0, pictures = {} as Partial<IImagesRepository> } = {}) {
  const contents = new EventBus<TemplateSection[]>();
  const options = [home, sleep, find];
  if (isKept) for (const { resource_name, screen_name } of options) contents.next(resource_name, page(screen_name));
  const getContent = jest.fn(async (option: MenuOption, _reload?: boolean) => contents.get(option.resource_name));
  const menuOptions = new Observable(options);
  const menu = {
    getMenuOptions: async () => menuOptions,
    getMenuOptionsSync: () => menuOptions,
    getMenuOptionSync: (route: string, id?: number) =>
      options.find((option) => (id ? option.id === id : option.screen_name === route)),
    getMenuOption: async (id: number) => options.find((option) => option.id === id),
    getMenuOptionByScreen: async (route: string) => options.find(({ screen_name }) => screen_name === route),
    getContentSync: ({ resource_name }: MenuOption) => contents.get(resource_name).value ?? [],
    getContent,
    contents,
  };
  const user = new Observable<User | null>(null);
  const getUser = jest.fn(async () => user);
  const media = new Observable<PlayedMedia | null>({ id: 12, isPlaying: true });
  const downloadImages = jest.fn(async () => []);
  const useCase = new GetTemplateUseCase(
    {
      getImagePreloadParams: () => ({ timeout, sections: 3, itemsPerSection: 2, itemsOnBackground: 3 }),
    } as Partial<IAppConfigurationRepository> as IAppConfigurationRepository,
    { user, getUser } as Partial<IAccountRepository> as IAccountRepository,
    menu as unknown as IMenuRepository,
    { execute: async () => media },
    { downloadImages, getDownloadTime: () => 0, ...pictures } as Partial<IImagesRepository> as IImagesRepository,
  );
  const load = async (...args: Parameters<GetTemplateUseCase['execute']>) =>
    (await useCase.execute(...args).when((state) => !state!.loading))!;
  return { useCase, load, menuOptions, contents, getContent, getUser, media, downloadImages };
}

const titleOf = (sections?: TemplateSection[]) => sections?.[0]?.content?.title;

test('a page shows at once what is in memory, then what the player does with its items', async () => {
  const { useCase, getContent } = create();
  const state = useCase.execute('home', 1);
  expect(state.value).toMatchObject({ loading: true, data: { option: home } });
  expect(state.value!.data!.content[0]!.content!.items).toMatchObject([{ is_playing_media: false }]);
  expect(getContent).not.toHaveBeenCalled();
  const loaded = await state.when((value) => !value!.loading);
  expect(loaded!.data!.content[0]!.content!.items).toMatchObject([{ is_playing_media: true }]);
});

test('a search page shows nothing old, and is asked for anew with its user each time', async () => {
  const { useCase, load, getContent, getUser } = create();
  const loaded = load('find', 3);
  expect(useCase.state.value).toEqual({ loading: true, data: undefined });
  await loaded;
  await load('find', 3);
  expect(getContent.mock.calls).toEqual([
    [find, true],
    [find, true],
  ]);
  expect(getUser.mock.calls).toEqual([[true], [true]]);
});

test('one instance that loads two pages holds the second, and follows that one alone', async () => {
  const { useCase, load, contents, downloadImages } = create();
  await load('home', 1);
  const observers = liveCount();
  const { data } = await load('sleep');
  expect(data!.option).toBe(sleep);
  expect(titleOf(data!.content)).toBe('sleep');
  await load('sleep');
  expect(liveCount()).toBe(observers);
  expect(downloadImages).toHaveBeenCalled();

  const states: unknown[] = [];
  useCase.state.subscribe((state) => states.push(titleOf(state!.data!.content)));
  contents.next(home.resource_name, page('new home'));
  contents.next(sleep.resource_name, page('new sleep'));
  expect(states).toEqual(['sleep', 'new sleep']);
});

test('only what changes on a page is a new record, since its views are drawn anew for it', async () => {
  const { useCase, load, contents, media } = create();
  const list = (...ids: number[]): TemplateSection => ({
    template: 'list',
    content: { items: ids.map((id) => ({ id, deep_link: `screen=media&element_id=${id}` })) },
  });
  const show = (...sections: TemplateSection[]) => contents.next(home.resource_name, sections);
  const getShown = () => useCase.state.value!.data!.content;
  const itemsOf = (section?: TemplateSection) => section!.content!.items!;

  show(list(11, 12, 13), list(14));
  await load('home', 1);
  const first = getShown();
  show(list(11, 12, 13), list(14));
  expect(getShown()).toBe(first);

  media.next({ id: 13, isPlaying: true });
  const second = getShown();
  expect(itemsOf(second[0])).toMatchObject([{}, { is_playing_media: false }, { is_playing_media: true }]);
  expect(itemsOf(second[0])[0]).toBe(itemsOf(first[0])[0]);
  expect(second[1]).toBe(first[1]);

  show(list(12, 13), list(14));
  expect(itemsOf(getShown()[0])).toHaveLength(2);
  itemsOf(getShown()[0]).forEach((item, place) => expect(item).toBe(itemsOf(second[0])[place + 1]));
});

test('after a failed reload the page stays, and its next content takes the error away', async () => {
  const { useCase, load, contents, getContent } = create();
  await load('home', 1);
  getContent.mockRejectedValueOnce(new Error('Closed'));
  const failed = await load('home', 1, true);
  expect(failed).toMatchObject({ error: { message: 'Closed' }, data: { option: home } });
  expect(titleOf(failed.data!.content)).toBe('home');
  contents.next(home.resource_name, page('open again'));
  expect(useCase.state.value).toMatchObject({ error: undefined, loading: false });
});

test('a page that could not be loaded comes as soon as another caller has its content', async () => {
  const { load, useCase, contents, getContent } = create({ isKept: false });
  getContent.mockRejectedValueOnce(new Error('Closed'));
  expect(await load('home', 1)).toMatchObject({ error: { message: 'Closed' }, data: { content: [] } });
  contents.next(home.resource_name, page('home'));
  expect(useCase.state.value).toMatchObject({ error: undefined, loading: false });
  expect(titleOf(useCase.state.value!.data!.content)).toBe('home');
});

test('an open page has the title that the menus give it now', async () => {
  const { useCase, load, menuOptions, contents } = create();
  await load('home', 1);
  const renamed = { ...home, title: 'Zuhause' };
  menuOptions.next([]);
  menuOptions.next([sleep, renamed]);
  expect(useCase.state.value!.data!.option).toBe(renamed);
  contents.next(home.resource_name, page('new home'));
  expect(useCase.state.value!.data!.option).toBe(renamed);
});

test('a picture that never comes holds its page up once, although the start waits for it before the page does', async () => {
  jest.useFakeTimers();
  const storage = { get: () => new Promise(() => {}) } as Partial<IStorageDataSource> as IStorageDataSource;
  const images = new ImagesRepository(storage, {
    configuration: new Observable({}),
    isLoadedConfiguration: new Observable(false),
  } as Partial<IConfigurationRepository> as IConfigurationRepository);
  const pictures: Partial<IImagesRepository> = {
    downloadImages: (sources) => images.downloadImages(sources),
    getDownloadTime: (source) => images.getDownloadTime(source),
  };
  const { useCase, contents } = create({ timeout: 15, pictures });
  contents.next(home.resource_name, [
    { template: 'list', content: { items: [{ id: 1, image_url: 'https://lumet.test/sun' }] } },
  ]);
  const steps: string[] = [];
  void useCase.preload(1).then(async () => {
    steps.push('start');
    await useCase.preload(1);
    steps.push('page');
  });
  await jest.advanceTimersByTimeAsync(14_000);
  expect(steps).toEqual([]);
  await jest.advanceTimersByTimeAsync(1_001);
  expect(steps).toEqual(['start', 'page']);
  jest.useRealTimers();
});

test('without an id and a route there is nothing to load', async () => {
  expect(await create().load()).toMatchObject({ error: { message: 'Wrong params for get template!' } });
});

test('nothing is left of a page that goes while it loads', async () => {
  const observers = liveCount();
  const { useCase, load } = create();
  const loaded = load('home', 1);
  release(useCase);
  await loaded;
  expect(liveCount()).toBe(observers);
});
