import type { ImagePreloadParams, TemplateSection } from '#/App/Data/types';

export interface TemplateImages {
  /** What the customer sees first. */
  primary: string[];
  /** What the next swipe shows. */
  secondary: string[];
}

/** The pictures of a page that are worth having before it is scrolled. */
export function getImages(sections: readonly TemplateSection[], params: ImagePreloadParams): TemplateImages {
  const images: TemplateImages = { primary: [], secondary: [] };
  sections.forEach(({ template, content }, place) => {
    if (template === 'choralis') {
      if (content?.image_url) images.primary.push(content.image_url);
    } else if (template === 'tabs') {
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
