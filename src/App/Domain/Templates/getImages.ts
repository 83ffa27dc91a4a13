import type { ImagePreloadParams, TemplateSection } from '#/App/Data/types';
import { getSectionType } from './sectionTypes';

export interface TemplateImages {
  /** What the customer sees first. */
  primary: string[];
  /** What the next swipe shows. */
  secondary: string[];
}

/** The pictures of a page that are worth having before it is scrolled. */
export function getImages(sections: readonly TemplateSection[], params: ImagePreloadParams): TemplateImages {
  const images: TemplateImages = { primary: [], secondary: [] };
  sections.forEach((section, place) => {
    const { content } = section;
    const { items, isBanner } = getSectionType(section);
    if (isBanner) {
      if (content?.image_url) images.primary.push(content.image_url);
    } else if (items === 'pages') {
      const first = getImages(content?.items?.[0]?.content?.items ?? [], params);
      images.primary.push(...first.primary);
      images.secondary.push(...first.secondary);
    } else {
      content?.items?.forEach(({ image_url: image }, itemPlace) => {
        if (!image) return;
        if (place < params.sections && itemPlace < params.itemsPerSection) images.primary.push(image);
        else if (itemPlace < params.itemsOnBackground) images.secondary.push(image);
      });
    }
  });
  return images;
}
