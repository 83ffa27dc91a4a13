import type { StyleRecord } from '#/Core/Frame/Contracts/configuration';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import type { ListStyle, TemplateItemStyle } from './types';

const merge = (...records: Array<StyleRecord | undefined>): StyleRecord => Object.assign({}, ...records) as StyleRecord;

/** A box whose `shadow` is a level. Only lists say so: in a layout it means nothing. */
function mergeBox(layout: StyleRecord | undefined, own: StyleRecord | undefined): StyleRecord {
  const depth: unknown = own?.shadow;
  const { shadow: _, ...box } = merge(typeof depth === 'number' ? Shadow.level(depth) : undefined, layout, own);
  return box;
}

function mergeText(layout: StyleRecord | undefined, own: StyleRecord | undefined): StyleRecord {
  const { order: _, ...text } = merge(layout, own);
  return text;
}

/** The look that all items have in common, with that of one list laid over it. */
export function mergeItemStyle(layout: TemplateItemStyle, own?: TemplateItemStyle | null) {
  return {
    ...own,
    container: mergeBox(layout.container, own?.container),
    image: mergeBox(layout.image, own?.image),
    overlay: merge(layout.overlay, own?.overlay),
    icon: merge(layout.icon, own?.icon),
    before: merge(layout.before, own?.before),
    inner: merge(layout.inner, own?.inner),
    after: merge(layout.footer, own?.footer, layout.after, own?.after),
    title: mergeText(layout.title, own?.title),
    description: mergeText(layout.description, own?.description),
    caption: mergeText(layout.caption, own?.caption),
    note: mergeText(layout.note, own?.note),
  } satisfies TemplateItemStyle;
}

type ItemStyle = TemplateItemStyle & ReturnType<typeof mergeItemStyle>;

/** The look that all lists have in common, with that of one section laid over it. */
export const getCurrentStyle = (layout: ListStyle, own?: Partial<ListStyle> | null): ListStyle => ({
  container: merge(layout.container, own?.container),
  header: merge(layout.header, own?.header),
  title: merge(layout.title, own?.title),
  text: merge(layout.text, own?.text),
  interactions: merge(layout.interactions, own?.interactions),
  content: merge(layout.content, own?.content),
  item: merge(layout.item, own?.item),
});

const toNumber = (value: unknown): number => (typeof value === 'number' ? value : 0);

/**
 * Where the arrows of a strip stand: on the middle of its pictures. On cards with a ground of their own they stand
 * on the middle of the card, as arrows do by themselves.
 */
export function getArrowPosition({ container, image }: Pick<ItemStyle, 'container' | 'image'>, item: StyleRecord) {
  if (container.backgroundColor) return undefined;
  const middle = toNumber(image.height) / 2;
  return (height: number | string): number =>
    typeof height === 'number' ? middle - height / 2 + toNumber(item.margin) : middle;
}

/** How many items a strip of that width shows at the most, as far as their look tells. */
export function countFitting({ container, image }: Pick<ItemStyle, 'container' | 'image'>, width: number): number {
  return Math.ceil(width / (toNumber(container.width) || toNumber(image.width) || 100));
}
