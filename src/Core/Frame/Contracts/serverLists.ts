const LISTS = [
  'addresses',
  'after',
  'availabilities',
  'before',
  'benefits',
  'choice_items',
  'choices',
  'contents',
  'fields',
  'infos',
  'inner',
  'items',
  'keywords',
  'paymethods',
  'phones',
  'placeholders',
  'positions',
  'price_breakdown',
  'tags',
  'tags_details',
  'timeslots',
  'units',
  'unsupported_brands',
] as const;

const names = new Set<string>(LISTS);

/**
 * For `JSON.parse`. Some studios' servers write null for a list that is empty: it counts as absent. All other nulls stay, since
 * they tell that something has been taken out.
 */
export const dropNullLists = (name: string, value: unknown): unknown =>
  value === null && names.has(name) ? undefined : value;

/**
 * What a request must be besides for an answer of this type. It is nothing, unless the record has a list, at any depth, that is
 * missing above: then the request does not compile, and the error names the list.
 */
export type HasKnownLists<T> = [ListName<T>] extends [(typeof LISTS)[number]]
  ? unknown
  : { missingInServerLists: Exclude<ListName<T>, (typeof LISTS)[number]> };

/** Nothing of `any`, and nothing below the fifth level: questions hold questions without end. */
type ListName<T, Depth extends 0[] = []> = 0 extends (1 & T) | Depth[5]
  ? never
  : T extends readonly (infer Item)[]
    ? ListName<Item, Depth>
    : T extends object
      ? { [Key in KnownKey<T>]-?: ListNameAt<Key, NonNullable<T[Key]>, [...Depth, 0]> }[KnownKey<T>]
      : never;

type ListNameAt<Key, Value, Depth extends 0[]> =
  | (Value extends readonly unknown[] ? Key : never)
  | ListName<Value, Depth>;

/** Without those of an index signature. */
type KnownKey<T> = keyof { [Key in keyof T as string extends Key ? never : Key]: 0 } & keyof T;
