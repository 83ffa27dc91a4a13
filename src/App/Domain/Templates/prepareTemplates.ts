import type { TemplateContent, TemplateItem, TemplateSection } from '#/App/Data/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import type { PlayedMedia } from '#/MediaLibrary/types';
import { readDeepLink } from '../Routing/readDeepLink';
import { getSectionType } from './sectionTypes';
import type { PreparedTemplateItem, TemplateItemParams } from './types';

type Media = PlayedMedia | null | undefined;

/** Copies of the sections, completed with what their views need beyond the server's answer. */
export const prepareTemplates = (sections: readonly TemplateSection[] = [], media?: Media): TemplateSection[] =>
  sections.map((section) => {
    const { content } = section;
    const { items, isBanner } = getSectionType(section);
    if (content?.items && items !== 'none') {
      return { ...section, content: { ...content, items: content.items.map((item) => prepareItem(item, media)) } };
    }
    return isBanner ? { ...section, content: withInteractions(content) } : { ...section };
  });

function prepareItem(item: TemplateItem, media: Media): PreparedTemplateItem {
  const prepared = { ...item, ...getItemParams(item, media) };
  const { content } = item;
  // A tab is a page of its own.
  return content?.items
    ? { ...prepared, content: { ...content, items: prepareTemplates(content.items, media) } }
    : prepared;
}

export function getItemParams({ deep_link: link }: TemplateItem, media: Media): TemplateItemParams {
  const idle = { loading: false, is_playing_media: false, show_play_indicator: false };
  if (typeof link !== 'string') return idle;
  const { screen, element_id } = readDeepLink(link);
  if (!media || screen !== 'media' || !isSameId(element_id, media.id)) {
    return { ...idle, is_playlist: screen === 'collection' };
  }
  return { loading: !!media.loading, is_playing_media: !!media.isPlaying, show_play_indicator: true };
}

function withInteractions(content: TemplateContent | undefined): TemplateContent | undefined {
  const { title, deep_link } = content?.button ?? {};
  if (!title || !deep_link) return content;
  return {
    ...content,
    interactions: [{ type: 'primary', action: 'choralis_action', metadata: { text: title, deep_link } }],
  };
}
