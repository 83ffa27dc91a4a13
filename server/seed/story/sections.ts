import type { TemplateContent, TemplateItem, TemplateSection, TemplateTextLine } from '#/App/Data/types';
import { photo } from '../files';
import { type Offer, type Scene, type Teacher, teachers } from './offers';

type Shape = 'wide' | 'square' | 'tall';

export const section = (id: string, template: string, content: TemplateContent): TemplateSection => ({
  id,
  template,
  content,
});

/** Small pictures with their words beside them. */
export const rows = (id: string, title: string, list: readonly Offer[]): TemplateSection =>
  section(id, 'two_column_small_cards_list', { title, items: offers('square', list) });

/** Large pictures one below the other, in wide windows two beside each other. */
export const grid = (id: string, title: string, items: TemplateItem[]): TemplateSection =>
  section(id, 'list', {
    title,
    items,
    type: 'vertical',
    item_style: {
      before: { paddingBottom: 8 },
      image: { width: '100%', height: 190, borderRadius: 8, overflow: 'hidden', shadow: 1 },
      after: { paddingTop: 10, paddingBottom: 10 },
      title: { marginBottom: 4 },
      description: { marginBottom: 4 },
    },
  });

/** Wide pictures side by side. On each window the next one is cut off at the edge, which tells that there are more. */
export const cards = (id: string, title: string, list: readonly Offer[], more?: TemplateContent): TemplateSection =>
  section(id, 'list', {
    title,
    ...more,
    items: offers('wide', list),
    item_style: {
      container: { width: 260, backgroundColor: '#fff', borderRadius: 8, shadow: 1 },
      image: { width: '100%', height: 148, borderTopLeftRadius: 8, borderTopRightRadius: 8, overflow: 'hidden' },
      after: { padding: 10 },
      title: { marginBottom: 4 },
      description: { marginBottom: 4 },
    },
  });

/** Tall pictures with their words on them, side by side. */
export const posters = (id: string, title: string, list: readonly Offer[]): TemplateSection =>
  section(id, 'list', {
    title,
    items: list.map((offer) => item(offer, 'tall', { inner: wordsOf(offer) })),
    item_style: {
      container: { width: 230 },
      image: { width: 230, height: 320, borderRadius: 8, overflow: 'hidden', shadow: 1 },
      inner: { top: 'auto', backgroundColor: 'rgba(20, 14, 30, 0.55)' },
      title: { color: '#fff', marginBottom: 4 },
      description: { color: '#fff', marginBottom: 6 },
      note: { color: '#fff', fontWeight: '600' },
    },
  });

/** The top of a page, with white words on its picture. */
export const cover = (
  scene: Scene,
  title: string,
  subtitle: string,
  button?: TemplateContent['button'],
): TemplateSection => section('cover', 'choralis', { title, subtitle, button, image_url: photo(`${scene}-wide`) });

export const text = (id: string, title: string, words: string): TemplateSection =>
  section(id, 'text', { title, text: words });

/** With the words below or beside the picture, which has the shape of the list's own. */
export const offers = (shape: Shape, list: readonly Offer[]): TemplateItem[] =>
  list.map((offer) => item(offer, shape, { after: wordsOf(offer) }));

/** One thing for each day, named above its picture. */
export const days = (day: string, list: readonly Offer[]): TemplateItem[] =>
  list.map((offer, place) => {
    const before = [line('note', `${day} ${place + 1}`)];
    return { ...item(offer, 'wide', { before, after: wordsOf(offer) }), id: `day-${place + 1}` };
  });

export const faces = (): TemplateItem[] =>
  Object.values(teachers).map(({ id, portrait, name, role }) => ({
    id: `menu-${id}`,
    image_url: photo(`person-${portrait}`),
    deep_link: `screen=menu&element_id=${id}`,
    content: { after: [line('title', name), line('description', role)] },
  }));

/** One of the team, large and in the middle. */
export const portrait = ({ portrait: picture, name, role }: Teacher): TemplateSection =>
  section('portrait', 'list', {
    type: 'vertical',
    style: { item: { width: '100%', marginBottom: 0 } },
    items: [
      {
        id: 'portrait',
        image_url: photo(`person-${picture}`),
        content: { after: [line('title', name), line('description', role)] },
      },
    ],
    item_style: {
      container: { alignItems: 'center' },
      image: { width: 180, height: 180, borderRadius: 90, overflow: 'hidden', shadow: 1 },
      after: { alignItems: 'center', paddingTop: 10 },
      title: { fontSize: 20, lineHeight: 28, textAlign: 'center' },
      description: { textAlign: 'center' },
    },
  });

/** A button with a small picture. */
export const shortcut = (id: string, title: string, scene: Scene, deep_link: string): TemplateItem => ({
  id,
  title,
  image_url: photo(`${scene}-square`),
  deep_link,
});

export const shapesOf = (scene: Scene): Record<string, string> => ({
  '16:9': photo(`${scene}-wide`),
  '1:1': photo(`${scene}-square`),
  '9:16': photo(`${scene}-tall`),
});

function item({ id, scene, link, starts }: Offer, shape: Shape, content: TemplateItem['content']): TemplateItem {
  return {
    id,
    // The one that is loaded ahead.
    image_url: photo(`${scene}-${shape}`),
    image_urls: shapesOf(scene),
    deep_link: link,
    placeholders: starts ? { starts } : undefined,
    content,
  };
}

function wordsOf({ title, about, note }: Offer): TemplateTextLine[] {
  return [line('title', title, 2), line('description', about, 2), line('note', note, 2)];
}

function line(style_class: string, words: string, number_of_lines?: number): TemplateTextLine {
  return { style_class, text: words, number_of_lines };
}
