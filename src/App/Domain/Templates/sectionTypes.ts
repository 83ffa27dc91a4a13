/** What the application has to know of a section before it draws it. */
export interface SectionType {
  /** The `items` of its content are things that a press opens, unless they are pages of their own or are not drawn. */
  items?: 'pages' | 'none';
  /** It stands alone on its page and scrolls itself. */
  fillsPage?: boolean;
  /** At the top of a page it begins right at the edge. */
  beginsAtEdge?: boolean;
  /** It announces one thing, with a picture and a button of its own. */
  isBanner?: boolean;
}

/** Every kind of section, by its `template`. `TemplateView` holds the view of each. */
export const sectionTypes = {
  list: {},
  horizontal_circles_list: {},
  horizontal_large_cards_list: {},
  horizontal_medium_cards_list: {},
  two_column_small_cards_list: {},
  choralis: { items: 'none', isBanner: true, beginsAtEdge: true },
  tabs: { items: 'pages', fillsPage: true },
  shortcuts: {},
  search: { items: 'none' },
  text: {},
  web_view: { fillsPage: true },
} satisfies Record<string, SectionType>;

const types = new Map<string, SectionType>(Object.entries(sectionTypes));
const unknown: SectionType = {};

/** The server may know sections that this version of the application does not. */
export const getSectionType = ({ template }: { template: string }): SectionType => types.get(template) ?? unknown;
