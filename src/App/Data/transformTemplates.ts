import { randomUUID } from '../../Platform/uuid';

import type { TemplateSection } from './types';

/** Gives items without an id one, in place: lists tell their items apart by it. The items of a tab are sections. */
export function transformTemplates(sections: TemplateSection[]): TemplateSection[] {
  for (const { content } of sections) {
    for (const item of content?.items ?? []) {
      item.id ||= randomUUID();
      if (item.content?.items) transformTemplates(item.content.items);
    }
  }
  return sections;
}
