import type { TemplateSectionProps } from '#/App/Presentation/types';
import type { StyleRecord } from '#/Core/Frame/Contracts/configuration';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';

/** How the items of a list look, by their parts. Each of their text lines names the entry that styles it. */
export type TemplateItemStyle = Record<string, StyleRecord>;

/** How a list looks around its items. */
export type ListStyle = Record<
  'container' | 'header' | 'title' | 'text' | 'interactions' | 'content' | 'item',
  StyleRecord
>;

/** What both kinds of lists are drawn from. */
export interface ListProps extends TemplateSectionProps {
  style: ListStyle;
  /** Beside the title. */
  interactions: Interaction[] | undefined;
}
