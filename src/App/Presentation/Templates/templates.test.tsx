/*
 * Checks sections drawn by TemplateView on their own, then the whole screen with a made-up view
 * model and navigation. The small builders at the top make sections, and open renders the screen
 * and hands back what the tests look at: the search mock and the last header options. Delays are
 * run by jest's fake timers through wait, inside act, so that React has applied the updates before
 * the next check.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ScrollView, View } from 'react-native';
import { AppConfig } from '#/App/AppConfig';
import { AppProviderFactory } from '#/App/AppProviderFactory';
import type { Id, MenuOption, TemplateSection } from '#/App/Data/types';
import { Application } from '#/Core/Frame/Application/Application';
import { TemplateScreenView } from './TemplateScreenView';
import { TemplateView } from './TemplateView';
import type { ITemplateScreenViewModel, TemplateScreenViewData } from './types';

Application.providers.setProvider(AppConfig.provider, { factory: () => AppProviderFactory.create() });

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const text = (title: string): TemplateSection => ({ template: 'text', content: { title, text: `About ${title}` } });
const search: TemplateSection = { template: 'search', content: { title: 'Find' } };
const web = (page_url?: string): TemplateSection => ({ template: 'web_view', content: { page_url } });
const type = (phrase: string) => fireEvent.changeText(screen.getByTestId('input-Find'), phrase);

describe('sections', () => {
  test('a section that nobody can draw says so in its place', () => {
    // Every plain object inherits a constructor, so looking templates up by name alone could find
    // something for this one. getByText throws when nothing matches, so the call is itself the
    // check.
    render(<TemplateView value={[text('Sleep'), { template: 'constructor' }, web()]} />);
    for (const shown of ['Sleep', 'About Sleep', 'No template for constructor!', 'Page url is missing!'])
      screen.getByText(shown);
    screen.rerender(<TemplateView value={[]} />);
    expect(screen.toJSON()).toBeNull();
  });

  test('a page of the network is covered until it has loaded', async () => {
    render(<TemplateView value={web('https://lumet.test/')} />);
    screen.getByRole('progressbar');
    fireEvent(screen.UNSAFE_getByType('WebView' as never), 'loadEnd');
    await wait(500);
    expect(screen.queryByRole('progressbar')).toBeNull();
  });

  test('what is typed is searched once, after a pause, and a failure stands until the next search', async () => {
    const onSearch = jest.fn((_phrase: string) => Promise.resolve());
    render(<TemplateView value={search} onSearch={onSearch} />);
    for (const phrase of ['y', 'yo', 'yog']) {
      type(phrase);
      await wait(200);
    }
    // 600 ms have passed, but never more than 200 since the last phrase, so the pause of 300
    // started anew each time.
    expect(onSearch).not.toHaveBeenCalled();
    onSearch.mockRejectedValueOnce(new Error('Closed'));
    await wait(100);
    screen.getByText('Closed');
    fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
    await wait(200);
    // The old failure still stands though the field has been cleared: the search for the empty
    // phrase is another 100 ms away.
    screen.getByText('Closed');
    await wait(100);
    expect(screen.queryByText('Closed')).toBeNull();
    expect(onSearch.mock.calls).toEqual([['yog'], ['']]);
  });

  test('nothing is searched any more once the page has gone', async () => {
    const onSearch = jest.fn();
    render(<TemplateView value={search} onSearch={onSearch} />);
    type('yoga');
    screen.unmount();
    await wait(300);
    expect(onSearch).not.toHaveBeenCalled();
  });
});

describe('the screen', () => {
  const option: MenuOption = { id: 7, title: 'Sleep', screen_name: 'sleep', resource_name: '', position: 'primary' };

  // Data given here is laid over that of an idle screen. The name is the route's, and the id is 7
  // for both the route and the option.
  function open(viewData: Partial<TemplateScreenViewData>, name = 'sleep') {
    const onSearch = jest.fn((_id?: Id, _phrase?: string) => Promise.resolve());
    const viewModel: ITemplateScreenViewModel = {
      viewData: {
        defaultDatetimeFormatting: null,
        loading: false,
        refreshing: false,
        error: '',
        template: [],
        option,
        ...viewData,
      },
      getTemplate: jest.fn(),
      refresh: jest.fn(),
      onSearch,
      onPress: jest.fn(),
      onErrorDismiss: jest.fn(),
    };
    const navigation = { setOptions: jest.fn(), goBack: jest.fn(), getState: jest.fn() };
    const props = { navigation, route: { name, params: { id: 7 } }, viewModel };
    render(<TemplateScreenView {...(props as unknown as ComponentProps<typeof TemplateScreenView>)} />);
    // The options are those last set while rendering, so a screen that sets none fails here.
    return { onSearch, header: navigation.setOptions.mock.lastCall![0] };
  }

  test('the first phrase that is typed is searched', async () => {
    const { onSearch } = open({ option: { ...option, type: 'search' }, template: [search] });
    await wait(1000);
    expect(onSearch).not.toHaveBeenCalled();
    type('yoga');
    await wait(300);
    expect(onSearch.mock.calls).toEqual([[7, 'yoga']]);
  });

  test.each([
    ['a page of the menu', 'primary', 'sleep', false],
    ['a page of the list of others', 'secondary', 'sleep', true],
    ['a page in no menu', 'hidden', 'menu', true],
  ])('%s', (_name, position, route, hasWayBack) => {
    // The title's type tells the headers apart: useLogoHeader draws its title with a function and
    // returns null on the left, while a page with a way back has a string for its title.
    const { header } = open({ option: { ...option, position } }, route);
    expect(typeof header.headerTitle).toBe(hasWayBack ? 'string' : 'function');
    expect(header.headerLeft({ canGoBack: true }) !== null).toBe(hasWayBack);
  });

  test.each([
    ['web_view', false],
    ['text', true],
  ])('with a section "%s" the page scrolls: %p', (template, scrolls) => {
    // One web view among the sections is enough to take the scrolling from the whole page.
    open({ template: [text('Sleep'), { template }] });
    expect(screen.UNSAFE_queryAllByType(ScrollView)).toHaveLength(scrolls ? 1 : 0);
  });

  test('a long page is drawn as far as the customer has come', () => {
    let end = 5000;
    // Every View gets a made-up position, since nothing is laid out in a test. 5000 lies more than
    // two window heights down and 1000 within them. The width has to be above zero, or
    // useDrawnCount takes the view for a hidden one.
    Object.assign((View as unknown as { prototype: object }).prototype, {
      getBoundingClientRect: () => ({ top: end, width: 300 }),
    });
    open({ template: Array.from({ length: 12 }, (_, place) => text(`${place}`)) });
    // Counts the titles alone: "About 3" isn't made of digits only.
    const count = () => screen.getAllByText(/^\d+$/).length;
    expect(count()).toBeLessThan(12);
    end = 1000;
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset: { y: 4000 } } });
    expect(count()).toBe(12);
  });
});
