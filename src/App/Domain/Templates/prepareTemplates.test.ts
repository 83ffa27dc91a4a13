import type { TemplateItem, TemplateSection } from '#/App/Data/types';
import { getImages } from './getImages';
import { getItemParams, prepareTemplates } from './prepareTemplates';

const idle = { loading: false, is_playing_media: false, show_play_indicator: false };
const playing = { id: 12, loading: false, isPlaying: true };

test.each([
  ['no link', undefined, playing, idle],
  [
    'the medium that plays',
    'screen=media&element_id=12',
    playing,
    { ...idle, is_playing_media: true, show_play_indicator: true },
  ],
  [
    'the same in the form of a query',
    '?element_id=12&screen=media',
    playing,
    { ...idle, is_playing_media: true, show_play_indicator: true },
  ],
  [
    'the medium that is on its way',
    '#screen=media&element_id=12',
    { id: '12', loading: true },
    { ...idle, loading: true, show_play_indicator: true },
  ],
  ['another medium', 'screen=media&element_id=1', playing, { ...idle, is_playlist: false }],
  ['a collection of the same number', 'screen=collection&element_id=12', playing, { ...idle, is_playlist: true }],
  ['a collection while nothing plays', 'screen=collection&element_id=3', null, { ...idle, is_playlist: true }],
])('an item tells what the player does with %s', (_name, deep_link, media, params) => {
  expect(getItemParams({ deep_link }, media)).toEqual(params);
});

const items: TemplateItem[] = [{ id: 1, deep_link: 'screen=media&element_id=12' }];
const list: TemplateSection = { template: 'list', content: { items } };

test('items in tabs are prepared like all others, and what is stored stays as it is', () => {
  const tabs: TemplateSection = {
    template: 'tabs',
    content: { items: [{ title: 'New', content: { items: [list] } }] },
  };
  const stored = structuredClone(tabs);
  const [prepared] = prepareTemplates([tabs], playing);
  expect(prepared!.content!.items![0]!.content!.items![0]!.content!.items).toMatchObject([
    { id: 1, is_playing_media: true },
  ]);
  expect(tabs).toEqual(stored);
});

test('the button of a session can be pressed only when it has a title and leads somewhere', () => {
  const session = (button: object): TemplateSection => ({ template: 'choralis', content: { button } });
  const prepared = prepareTemplates([session({ title: 'Join', deep_link: 'screen=menu' }), session({ title: 'Join' })]);
  expect(prepared.map(({ content }) => content!.interactions)).toEqual([
    [{ type: 'primary', action: 'choralis_action', metadata: { text: 'Join', deep_link: 'screen=menu' } }],
    undefined,
  ]);
});

test('only the pictures that are seen first hold a page up', () => {
  const strip = (name: string): TemplateSection => ({
    template: 'list',
    content: { items: [1, 2, 3, 4].map((place) => ({ image_url: `${name}${place}` })) },
  });
  const tab = (name: string) => ({ content: { items: [strip(name)] } });
  const sections: TemplateSection[] = [
    { template: 'tabs', content: { items: [tab('a'), tab('b')] } },
    { template: 'text' },
    strip('c'),
    strip('d'),
    { template: 'choralis', content: { image_url: 'banner' } },
  ];
  const params = { timeout: 15, sections: 3, itemsPerSection: 2, itemsOnBackground: 3 };
  expect(getImages(sections, params)).toEqual({
    primary: ['a1', 'a2', 'c1', 'c2', 'banner'],
    secondary: ['a3', 'c3', 'd1', 'd2', 'd3'],
  });
});
