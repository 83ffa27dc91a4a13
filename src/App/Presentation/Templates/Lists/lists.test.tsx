import { fireEvent, render, screen } from '@testing-library/react-native';
import { ActivityIndicator, FlatList, Image, ScrollView, StyleSheet, View } from 'react-native';
import { AppConfig } from '#/App/AppConfig';
import type { TemplateContent, TemplateTextLine } from '#/App/Data/types';
import type { PreparedTemplateItem } from '#/App/Domain/Templates/types';
import { Application } from '#/Core/Frame/Application/Application';
import { setTestProvider } from '#/Core/Frame/Application/testProvider';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';
import { MediaLibraryConfig, WaveView } from '#/MediaLibrary';
import { PageScrollView } from '../PageScrollView';
import { TemplateView } from '../TemplateView';

// The views get all that they need from their callers here.
for (const config of [AppConfig, MediaLibraryConfig]) setTestProvider(config);

const after = (...lines: TemplateTextLine[]) => ({ content: { after: lines } });
const list = (content: TemplateContent, template = 'list') => ({ template, content });
const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

describe('of a long list', () => {
  const drawn: number[] = [];
  const items = Array.from({ length: 40 }, (_, id) => ({
    id,
    get content() {
      drawn.push(id);
      return { after: [{ text: `No. ${id}` }] };
    },
  }));
  const count = () => new Set(drawn).size;
  let end = 5000;

  beforeEach(() => {
    drawn.length = 0;
    Object.assign((View as unknown as { prototype: object }).prototype, {
      getBoundingClientRect: () => ({ top: end, width: 300 }),
    });
  });

  test('items are drawn when the customer comes near, each once', () => {
    const section = list({ items }, 'two_column_small_cards_list');
    render(
      <PageScrollView>
        <TemplateView value={[section]} />
      </PageScrollView>,
    );
    expect(count()).toBeLessThan(10);
    end = 1000;
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset: { y: 4000 } } });
    expect(drawn).toEqual(items.map(({ id }) => id));
  });

  test('a strip draws what fits, and nothing anew while it moves or another item changes', () => {
    const getStrip = () => <TemplateView value={list({ items }, 'horizontal_large_cards_list')} />;
    render(getStrip());
    const before = [...drawn];
    expect(count()).toBeLessThan(10);
    fireEvent.scroll(screen.UNSAFE_getByType(FlatList), {
      nativeEvent: {
        contentOffset: { x: 600, y: 0 },
        layoutMeasurement: { width: 390, height: 100 },
        contentSize: { width: 4000, height: 100 },
      },
    });
    screen.rerender(getStrip());
    expect(drawn).toEqual(before);
  });
});

test('an item without a link is seen and cannot be pressed', () => {
  const items = [
    { id: 1, ...after({ text: 'Mia' }) },
    { id: 2, deep_link: 'screen=menu', ...after({ text: 'Sam' }) },
  ];
  render(<TemplateView value={list({ items })} />);
  expect(screen.getByText('Mia')).toBeTruthy();
  expect(screen.getAllByRole('button')).toEqual([screen.getByRole('button', { name: 'Sam' })]);
});

test('lines fill their placeholders, lose their markup and end without room below', () => {
  const item = {
    id: 1,
    placeholders: { name: 'Mia' },
    ...after(
      { text: '<b>With</b>&nbsp;[$name]', style_class: 'title' },
      { text: 'For [$name]', placeholders: { name: 'you' }, style_class: 'title' },
    ),
  };
  render(<TemplateView value={list({ items: [item], item_style: { title: { marginBottom: 5 } } })} />);
  expect(styleOf('With Mia').marginBottom).toBe(5);
  expect(styleOf('For you').marginBottom).toBe(0);
});

test.each([
  ['strip', undefined, '2030 of the section'],
  ['grid', 'vertical', '2030 of the screen'],
])('dates of a %s', (_, type, expected) => {
  const format = (owner: string) => ({ format: `YYYY [of the ${owner}]` });
  const start = Date.UTC(2030, 5) / 1000;
  const items = [
    { id: 1, placeholders: { start }, ...after({ text: '[$start]' }) },
    { id: 2, placeholders: { start }, datetime_formatting: format('item'), ...after({ text: '[$start]' }) },
  ];
  const section = list({ type, items, datetime_formatting: format('section') });
  render(<TemplateView value={section} defaultDatetimeFormatting={format('screen')} />);
  expect(screen.getAllByText(/^2030/).map(({ props }) => props.children)).toEqual([expected, '2030 of the item']);
});

test.each([
  ['bright', '#fff', '#293b51'],
  ['dark', '#123', '#fff'],
])('texts on a %s card can be read', (_, backgroundColor, color) => {
  const items = [{ id: 1, ...after({ text: 'Rest', style_class: 'title' }) }];
  render(<TemplateView value={list({ items, item_style: { container: { backgroundColor } } })} />);
  expect(styleOf('Rest').color).toBe(color);
});

test.each([null, 'vertical'])('lists of the type %p show what they have when all else is null', (type) => {
  const empty = { type, item_style: null, style: null, datetime_formatting: null, see_all_deep_link: null };
  const item = { id: 1, placeholders: null, content: { before: null, after: [{ text: 'Rest', style_class: null }] } };
  const sections = [
    { title: 'Sleep', items: [item], ...empty },
    { title: 'Later', items: null, ...empty },
  ].map((content) => list(content as unknown as TemplateContent));
  render(<TemplateView value={sections} />);
  for (const text of ['Sleep', 'Rest', 'Later']) expect(screen.getByText(text)).toBeVisible();
});

test.each<[string, Partial<PreparedTemplateItem>, string[]]>([
  ['loads', { loading: true, show_play_indicator: true, is_playlist: true }, ['spinner']],
  ['plays', { show_play_indicator: true, is_playing_media: true }, ['moving wave']],
  ['is paused', { show_play_indicator: true }, ['wave']],
  ['holds others', { is_playlist: true }, ['playlist']],
  ['is idle', {}, []],
])('an item that %s', (_, params, expected) => {
  const core = Application.providers.getProvider(CoreConfig.provider)!;
  const images = { playlist_icon_url: 7 };
  core.resolveSync(IConfigurationRepositoryType)!.setConfiguration({ application: { assets: { images } } });
  render(<TemplateView value={list({ items: [{ id: 1, ...params }] })} />);
  const shown = [
    ...screen.UNSAFE_queryAllByType(ActivityIndicator).map(() => 'spinner'),
    ...screen.UNSAFE_queryAllByType(WaveView).map(({ props }) => (props.started ? 'moving wave' : 'wave')),
    ...screen.UNSAFE_queryAllByType(Image).map(() => 'playlist'),
  ];
  expect(shown).toEqual(expected);
});

test.each([undefined, 'vertical'])('presses hand over the item, or where all of them are: %p', (type) => {
  const onPress = jest.fn();
  const item = { id: 1, deep_link: 'screen=media&element_id=7', ...after({ text: 'Rest' }) };
  render(
    <TemplateView
      value={list({ type, title: 'Sleep', items: [item], see_all_deep_link: 'screen=all' })}
      onPress={onPress}
    />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Rest' }));
  fireEvent.press(screen.getByRole('button', { name: 'See all' }));
  expect(onPress.mock.calls).toEqual([[item], [{ deep_link: 'screen=all' }]]);
});
