/*
 * Runs MenuRepository against a server that is no more than a table from path to answer, with a
 * real CacheDataSource over fake files and a fake network. A test fills `answers`, calls the
 * repository and then looks at two things: the observables it got back and the paths that were
 * requested. Calling `start` in the middle of a test swaps in a new repository and session over
 * the same files, so what is still there afterwards has come from the device. The mocks and the
 * table are shared by the tests, and `beforeEach` puts them back before building the first
 * repository.
 */
import { createError, ServerError } from '#/Core/Data/Server/failures';
import type { AuthRepository } from '#/Core/Data/Session/AuthRepository';
import { createTestSession } from '#/Core/Data/Session/testSession';
import { CacheDataSource } from '#/Core/Data/Storage/CacheDataSource';
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { IImagesRepository } from '#/Core/Frame/Contracts/images';
import type { APIRequest, IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { network } from '#/Platform/Device/fakes/network';
import { files } from '#/Platform/Files/fakes/files';
import { MenuRepository } from './MenuRepository';
import type { IAppConfigurationRepository, MenuOption, TemplateSection } from './types';

/** What the server has, by path. */
let answers: Record<string, unknown>;
/**
 * An Error in the table is thrown, anything else is answered as a deep copy. The copy matters
 * because transformTemplates writes ids and shortened lists into what it receives, which would
 * otherwise change the table. A path that is not listed answers with undefined data, and the
 * repository turns that into its "not found" and "failed to load" errors.
 */
const get = jest.fn(async ({ path }: APIRequest) => {
  if (answers[path] instanceof Error) throw answers[path];
  return { data: structuredClone(answers[path]) };
});
/**
 * Answers stand in the order of the requests, as the repository pairs them by index. A path that
 * is not listed gives an entry without `data`, which stands for one failed request within a batch
 * that succeeded.
 */
const batchGet = jest.fn(async (requests: APIRequest[]) => ({
  responses: requests.map(({ path }) => (path in answers ? { data: answers[path] } : { error: [] })),
}));
/**
 * Paths sent through `get` alone; batches are checked on `batchGet` itself.
 */
const asked = () => get.mock.calls.map(([{ path }]) => path);
const send = jest.fn();
const downloadImages = jest.fn(async (_sources: unknown[]): Promise<unknown[]> => []);
const configuration = new Observable<ConfigurationTree>({});

let repository: MenuRepository;
let session: AuthRepository;

/** A new process that finds the files of the last one. */
const start = async () => {
  // Lets a timer turn pass, so that work the last repository left pending can run before its files
  // are read.
  await waitTimeout(0);
  const cache = new CacheDataSource();
  // Has to be finished before the repository is used, because getCachedMenuOptions reads the cache
  // without waiting.
  await cache.preloadCache();
  // The same customer at each start, so page copies kept by one repository are found by the next.
  session = createTestSession('anna', cache);
  // The casts allow fakes with just the members that MenuRepository calls. The tiny timeout lets
  // getMenuOptions end even where a download never settles.
  repository = new MenuRepository(
    { get, batchGet } as unknown as IAPIHTTPDataSource,
    cache,
    { send },
    { downloadImages } as unknown as IImagesRepository,
    { configuration } as IConfigurationRepository,
    { getImagePreloadParams: () => ({ timeout: 0.05 }) } as IAppConfigurationRepository,
    session,
  );
};

/**
 * The resource name has the form that `search` builds from an id, so for page 1 both getContent
 * and search work on "menus/1/content".
 */
const option = (id: number, others: Partial<MenuOption> = {}): MenuOption => ({
  id,
  title: `Page ${id}`,
  type: 'dynamic',
  position: 'primary',
  screen_name: `page-${id}`,
  resource_name: `menus/${id}/content`,
  ...others,
});
const text = (title: string): TemplateSection => ({ template: 'text', content: { title } });
const idsOf = (options: Observable<MenuOption[]>) => options.value.map(({ id }) => id);

beforeEach(async () => {
  // Forgets recorded calls but keeps the implementations given above.
  jest.clearAllMocks();
  files.reset();
  network.reset();
  configuration.next({});
  answers = { menus: [option(1), option(12, { position: 'secondary' })] };
  await start();
});

describe('the menu', () => {
  test('is asked for once, completed, and remembered by the device', async () => {
    const { type: _type, position: _position, ...bare } = option(1, { icon_url: 'https://studio.test/home.png' });
    // Of these four, 2 and 3 are dropped for their types, and the first gets the type and position
    // it lacks. That leaves 1 and 4, of which 4 alone is secondary.
    answers.menus = [
      bare,
      option(2, { type: 'login' }),
      option(3, { type: 'logout' }),
      option(4, { position: 'secondary' }),
    ];
    const options = await repository.getMenuOptions();
    expect(options.value[0]).toEqual({ ...bare, type: 'dynamic', position: 'primary' });
    expect(idsOf(options)).toEqual([1, 4]);
    expect(idsOf(await repository.getSecondaryMenuOptions())).toEqual([4]);
    expect(asked()).toEqual(['menus']);
    expect(downloadImages).toHaveBeenCalledWith([bare.icon_url], { preload: true });

    await start();
    // The order of these two checks counts: getCachedMenuOptions publishes the stored list into
    // the very observable that getMenuOptionsSync returns, so the empty one has to be seen first.
    expect(idsOf(repository.getMenuOptionsSync())).toEqual([]);
    expect(idsOf(repository.getCachedMenuOptions())).toEqual([1, 4]);
  });

  test('does not wait for pictures that are late or fail', async () => {
    // This promise never settles, so the test would hang if getMenuOptions waited for the download
    // itself.
    downloadImages.mockReturnValueOnce(new Promise(() => {}));
    expect(idsOf(await repository.getMenuOptions())).toEqual([1, 12]);
    downloadImages.mockRejectedValueOnce(new Error('No such picture'));
    expect(idsOf(await repository.getMenuOptions(true))).toEqual([1, 12]);
    // A failed picture must not reach the catch block in getMenuOptions, which would report it as
    // a menu error.
    expect(send).not.toHaveBeenCalled();
  });

  // An Error is thrown by the request, while an object and null arrive as normal answers and are
  // refused because they are no list. Either way the earlier menus stay and the failure is
  // reported.
  test.each([[new Error('Something went wrong')], [{ id: 1 }], [null]])(
    'stays as it was when the server answers %p',
    async (answer) => {
      await repository.getMenuOptions();
      answers.menus = answer;
      expect(idsOf(await repository.getMenuOptions(true))).toEqual([1, 12]);
      expect(send).toHaveBeenCalledWith({ type: 'menu_error', data: { error: expect.any(Error) } });
    },
  );

  test('is asked for again while there is none, pages that links have opened aside', async () => {
    answers = { menus: [], 'menus/20': option(20) };
    await repository.getMenuOptions();
    await repository.getMenuOption(20);
    // The list now holds page 20, but it is hidden and does not count as a menu, hence the second
    // request for "menus".
    await repository.getMenuOptions();
    expect(asked()).toEqual(['menus', 'menus/20', 'menus']);
  });
});

describe('a page', () => {
  test('is found by its id, as number or text, and by its route', async () => {
    await repository.getMenuOptions();
    expect((await repository.getMenuOption('12')).title).toBe('Page 12');
    expect((await repository.getMenuOptionByScreen('page-12')).id).toBe(12);
    // A given id wins over the route: "page-1" with 12 finds page 12. This lookup compares
    // strictly, so the text "12" does not match the number, whereas getMenuOption accepts both.
    expect(repository.getMenuOptionSync('page-1', 12)?.id).toBe(12);
    expect(repository.getMenuOptionSync('page-1', '12')).toBeUndefined();
    expect(repository.getMenuOptionSync('page-1')?.id).toBe(1);
    await expect(repository.getMenuOptionByScreen('page-2')).rejects.toThrow('Menu is not found!');
    expect(asked()).toEqual(['menus']);
  });

  test('that is in no menu is asked for and stays hidden', async () => {
    await repository.getMenuOptions();
    answers['menus/20'] = option(20);
    // The first round asks because the page is unknown, the second because of `reload`. By then
    // the page is in the list, but as a hidden one, so it has to stay hidden.
    for (const reload of [false, true]) {
      expect(await repository.getMenuOption('20', reload)).toMatchObject({ id: 20, position: 'hidden' });
    }
    expect(idsOf(repository.menuOptions)).toEqual([1, 12, 20]);
    // Page 12 was secondary until now. For a page that stands in a menu the server's position is
    // taken over, here "primary", and the record keeps its place at index 1.
    answers['menus/12'] = option(12, { title: 'New' });
    await repository.getMenuOption(12, true);
    expect(repository.menuOptions.value[1]).toMatchObject({ title: 'New', position: 'primary' });
    await expect(repository.getMenuOption(21)).rejects.toThrow('Menu option is not found!');
  });

  test('that a link has opened comes back after the menus have taken its place, as it is now', async () => {
    for (const id of [20, 21, 22]) {
      answers[`menus/${id}`] = option(id);
      await repository.getMenuOption(id);
    }
    // By now one of the linked pages stands in the menu, and the studio has taken one away.
    answers = { menus: [option(1), option(21)], 'menus/20': option(20, { title: 'Neu' }) };
    await repository.getMenuOptions(true);
    expect(idsOf(repository.menuOptions)).toEqual([1, 21]);
    await repository.reloadLinkedOptions();
    // Page 21 is left out because the new menu already has it. Page 22 is asked for but comes back
    // without data, so 20 is the one page added.
    expect(batchGet.mock.calls).toEqual([[[{ path: 'menus/20' }, { path: 'menus/22' }]]]);
    expect(idsOf(repository.menuOptions)).toEqual([1, 21, 20]);
    expect(repository.menuOptions.value[2]).toMatchObject({ title: 'Neu', position: 'hidden' });
  });

  test('of the application itself needs no server', async () => {
    // Asks by text, although the entry's own id is the number -20. The title is worked out at each
    // call, so it follows the configuration: first the built-in word, then the customer's general
    // text, then the application's text for "more", which wins over both.
    const getTitle = async () => (await repository.getMenuOption('-20')).title;
    expect(await getTitle()).toBe('Login');
    configuration.next({ customer: { texts: { general: { login: 'Sign in' } } } });
    expect(await getTitle()).toBe('Sign in');
    configuration.update({ application: { components: { more: { login: 'Come in' } } } });
    expect(await getTitle()).toBe('Come in');
    expect(await repository.getMenuOption(-30)).toMatchObject({ type: 'build_information', resource_name: '' });
    expect([asked(), repository.menuOptions.value]).toEqual([[], []]);
  });

  test('cannot be a link to another path of the server', async () => {
    const id = 'x/../../user';
    // The table has no such page, so this rejects; what counts is the path that was sent. Slashes
    // in the id are encoded and it stays a single segment. An id of ".." is refused before a
    // request is made.
    await repository.getMenuOption(id).catch(() => {});
    await repository.search(id, 'yoga');
    expect(asked()).toEqual(['menus/x%2F..%2F..%2Fuser', 'menus/x%2F..%2F..%2Fuser/content']);
    await expect(repository.getMenuOption('..')).rejects.toThrow('server path');
    expect(asked()).toHaveLength(2);
  });
});

describe('the content', () => {
  const page = option(1);

  test('is asked for once, then again when it is to be new', async () => {
    answers[page.resource_name] = [text('Old')];
    const content = await repository.getContent(page);
    answers[page.resource_name] = [text('New')];
    expect((await repository.getContent(page)).value).toEqual([text('Old')]);
    // A reload fills the observable that callers already hold instead of handing out another, so
    // open pages see the new content.
    expect(await repository.getContent(page, true)).toBe(content);
    expect(content.value).toEqual([text('New')]);
    // An answer that is no list is an error even though the device has a copy, and what is shown
    // stays untouched.
    answers[page.resource_name] = {};
    await expect(repository.getContent(page, true)).rejects.toThrow('Failed to load screen content!');
    expect(repository.getContentSync(page)).toEqual([text('New')]);
  });

  test('is one request for all who ask at the same time, but not for the next customer', async () => {
    answers[option(1).resource_name] = [text('Hello')];
    const load = () => repository.getContent(option(1));
    // Each call makes its own option object, so the requests are joined by resource name and not
    // by object. The first two share one request; the change of customer empties the list of
    // running loads, and the third call sends the second request.
    const loads = [load(), load()];
    session.setSID('ben');
    await Promise.all([...loads, load()]);
    expect(asked()).toEqual(Array(2).fill(option(1).resource_name));
  });

  test('comes from the device without a connection, and only then', async () => {
    answers[page.resource_name] = [text('Home')];
    await repository.getContent(page);
    network.set(false);
    get.mockClear();
    await start();
    expect((await repository.getContent(page)).value).toEqual([text('Home')]);
    expect(asked()).toEqual([]);
    // Page 2 has no copy, so the server is tried even without a connection.
    await expect(repository.getContent(option(2))).rejects.toThrow('Failed to load screen content!');
    expect(asked()).toEqual(['menus/2/content']);
  });

  test.each([
    ['the network leads nowhere', 100100, [text('Home')]],
    ['a gateway answers in place of the server', 502, [text('Home')]],
    ['the server refuses it', 403, 'Something went wrong'],
  ])('when %s (%s) a page that the device remembers comes to %j', async (_, code, expected) => {
    answers[page.resource_name] = [text('Home')];
    await repository.getContent(page);
    await start();
    // Needed for the case to mean anything: once the menus have loaded, getContent waits for the
    // server. Without this line the copy would be shown at once and a 403 would look like the
    // other two.
    await repository.getMenuOptions();
    answers[page.resource_name] = new ServerError(createError(code));
    // Folds success and failure into one value, so a row can expect either sections or an error
    // message.
    const outcome = repository.getContent(page).then(
      ({ value }) => value,
      ({ message }: Error) => message,
    );
    expect(await outcome).toEqual(expected);
  });

  test('is there at once after a start that did not reach the server, and what is new takes its place', async () => {
    answers[page.resource_name] = [text('Home')];
    await repository.getContent(page);
    await start();
    // The answer takes 5 ms while the copy is there at once. The same observable then changes from
    // "Old" home content to the new one without another call.
    get.mockImplementationOnce(() => waitTimeout(5).then(() => ({ data: [text('New')] })));
    const content = await repository.getContent(page);
    expect(content.value).toEqual([text('Home')]);
    await waitTimeout(10);
    expect(content.value).toEqual([text('New')]);
  });

  test('of several pages comes in one request; what fails stays as it was', async () => {
    const pages = [option(1), option(2), option(3)];
    for (const { resource_name } of pages) answers[resource_name] = [text('Old')];
    for (const one of pages.slice(0, 2)) await repository.getContent(one);
    // Pages 1 and 2 have been loaded and 3 has not, so the batch has two requests. Page 1 then
    // fails and keeps its old text, page 2 gets the new one, and page 3 still reads as an empty
    // list.
    const loaded = repository.checkLoadedOptions(pages);
    delete answers['menus/1/content'];
    answers['menus/2/content'] = [text('New')];
    expect(await repository.getMultipleContents(loaded)).toEqual(pages.slice(0, 2));
    expect(batchGet.mock.calls).toEqual([[[{ path: 'menus/1/content' }, { path: 'menus/2/content' }]]]);
    expect(pages.map((one) => repository.getContentSync(one))).toEqual([[text('Old')], [text('New')], []]);
    await repository.getMultipleContents([]);
    expect(batchGet).toHaveBeenCalledTimes(1);
  });

  test('gets ids where items have none, in tabs too', async () => {
    // An id of 0 counts as missing, like no id at all, while 7 is kept. The third item is a tab,
    // so the item of the list inside it needs an id as well. A UUID has 36 characters as text.
    const items = [{ id: 7 }, { id: 0 }, { content: { items: [{ template: 'list', content: { items: [{}] } }] } }];
    answers[page.resource_name] = [{ template: 'tabs', content: { items } }, text('No items'), { template: 'list' }];
    const [tabs] = (await repository.getContent(page)).value;
    const [first, second, third] = tabs!.content!.items!;
    const inner = third!.content!.items![0]!.content!.items![0];
    expect(first!.id).toBe(7);
    expect(new Set([second, third, inner].map((item) => String(item!.id).length))).toEqual(new Set([36]));
  });

  test('stands without what is no list or no item', async () => {
    const list = (items: unknown) => ({ template: 'list', content: { items } });
    const tabs = [
      { id: 1, content: { items: {} } },
      { id: 2, content: { items: [text('Rest')] } },
    ];
    // A list in the wrong form becomes an empty one, and the text "slip" is dropped from among the
    // items. The section after them survives, which shows that one bad section does not cost the
    // page. The items have ids of their own, so no random ones disturb the comparison.
    answers[page.resource_name] = [list({}), list('none'), list([{ id: 7 }, 'slip']), list(tabs), text('Yoga')];
    const [first, second, third, fourth, last] = (await repository.getContent(page)).value;
    expect([first, second, third, last]).toEqual([list([]), list([]), list([{ id: 7 }]), text('Yoga')]);
    expect(fourth!.content!.items!.map(({ content }) => content?.items)).toEqual([[], [text('Rest')]]);
  });

  test.each([
    ['on the page', (...sections: TemplateSection[]) => sections],
    [
      'in a tab',
      (...items: TemplateSection[]) => [
        {
          template: 'tabs',
          content: {
            items: [
              { id: 1, title: 'News' },
              { id: 2, title: 'Find', content: { items } },
            ],
          },
        },
      ],
    ],
  ])('keeps the search field %s, and all above it, when results come without one', async (_, createPage) => {
    const field: TemplateSection = { template: 'search', content: { title: 'Find' } };
    answers[page.resource_name] = createPage(text('Hello'), field, text('Yoga'), text('Sleep'));
    const content = await repository.getContent(page);
    // Two searches in a row show that results replace the ones before them: after "Yoghurt" the
    // page has no "Yoga" left, while the greeting and the field are still there.
    for (const title of ['Yoga', 'Yoghurt']) {
      get.mockResolvedValueOnce({ data: [text(title)] });
      await repository.search(1, 'yog');
      expect(content.value).toEqual(createPage(text('Hello'), field, text(title)));
    }
    // Results that bring their own search field are shown just as they are, so the greeting above
    // it goes.
    get.mockResolvedValueOnce({ data: [field, text('Yoga')] });
    await repository.search(1, 'yoga');
    expect(content.value).toEqual([field, text('Yoga')]);
  });

  test('holds the results for the last phrase, whichever answer comes last', async () => {
    const answer: Record<string, (sections: unknown) => void> = {};
    // Holds each answer back until the test releases it by phrase. The resolver is in place as
    // soon as `search` has been called, because the request is sent before its first wait.
    const wait = ({ params }: APIRequest) =>
      new Promise<{ data: any }>((resolve) => {
        const { phrase } = params!.query!.filter as { phrase: string };
        answer[phrase] = (data) => resolve({ data });
      });
    get.mockImplementationOnce(wait).mockImplementationOnce(wait).mockImplementationOnce(wait);
    const searches = ['yo', 'yoga'].map((phrase) => repository.search(3, phrase));
    answer.yoga!([text('Yoga')]);
    await searches[1];
    // The answer for "yo" arrives last and is discarded. Its caller still gets the page's
    // observable, which holds the results for "yoga".
    answer.yo!([text('Yoga'), text('Yoghurt')]);
    const results = (await searches[0])!;
    expect(results.value).toEqual([text('Yoga')]);
    expect(repository.contents.get('menus/3/content')).toBe(results);

    // The id as text leads to the same path as the number 3. An answer of null means no results,
    // not a failure.
    const next = repository.search('3', 'submarine');
    answer.submarine!(null);
    expect((await next).value).toEqual([]);
  });

  test.each<[string, () => unknown]>([
    ['the phrase is empty', () => repository.search(1, '')],
    ['nobody searches any more', () => repository.endSearch(1)],
  ])('holds the results until %s, whatever comes in for the page', async (_, end) => {
    answers[page.resource_name] = [text('Yoga'), text('Sleep')];
    const content = await repository.getContent(page);
    get.mockResolvedValueOnce({ data: [text('Yoga')] });
    await repository.search(1, 'yoga');
    // Both the batch and the reload bring "Rest" while the phrase still stands. They renew the
    // copy on the device but leave the results in view. Ending the search then shows "Rest", from
    // a new request for the empty phrase or from the copy for endSearch.
    answers[page.resource_name] = [text('Yoga'), text('Rest')];
    await repository.getMultipleContents([page]);
    await repository.getContent(page, true);
    expect(content.value).toEqual([text('Yoga')]);
    await end();
    expect(content.value).toEqual([text('Yoga'), text('Rest')]);
    answers[page.resource_name] = [text('Walk')];
    await repository.getContent(page, true);
    // Once the search is over, a reload is shown directly again.
    expect(content.value).toEqual([text('Walk')]);
  });
});

test('favourites are the first page of that type, and always asked for', async () => {
  await expect(repository.getFavouritesContent()).rejects.toThrow('Favourites is not found!');
  // Both spellings count, and page 5 is taken because it comes first. The menus have to be
  // reloaded, since the first attempt has already filled the list.
  answers.menus = [option(1), option(5, { type: 'favorites' }), option(6, { type: 'favourites' })];
  await repository.getMenuOptions(true);
  for (const title of ['Body scan', 'Sleep story']) {
    answers['menus/5/content'] = [text(title)];
    expect((await repository.getFavouritesContent()).value).toEqual([text(title)]);
  }
});
