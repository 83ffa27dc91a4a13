import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';
import { isRecord, type PlainRecord } from '#/Core/Frame/Helpers/isRecord';
import { hexToRgb } from '#/Core/Frame/Theme/colors';
import { toText } from './settingTexts';

/** Gives the value in the type that the application reads. Nothing for another type: the former value then stays. */
type Reader = (value: unknown) => unknown;

/** Entries without a reader pass as they are. */
const record =
  (readers: Record<string, Reader> = {}): Reader =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const result = { ...value };
    for (const [key, read] of Object.entries(readers)) if (key in value) result[key] = read(value[key]);
    return result;
  };

const recordOf =
  (read: Reader): Reader =>
  (value) =>
    isRecord(value) ? Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, read(entry)])) : undefined;

const listOf =
  (read: Reader): Reader =>
  (value) =>
    Array.isArray(value) ? value.map(read).filter((entry) => entry !== undefined) : undefined;

const texts = recordOf(toText);

/** A gradient is a list of colours, and has another one of numbers for their places: with a colour less they would not fit. */
const readColor: Reader = (color) => {
  // Nobody could read the titles on a ground that is none, nor press what is drawn in no colour.
  if (!Array.isArray(color)) return color === 'transparent' ? undefined : hexToRgb(toText(color));
  const colors = color.map((entry) => (typeof entry === 'number' ? entry : hexToRgb(toText(entry))));
  return colors.includes(undefined) ? undefined : colors;
};

/** By the standard the United Kingdom is "GB", whatever its people write. */
const toCountryCode: Reader = (value) => toText(value)?.replace(/^uk$/i, 'GB');

/** Where views and services read without looking at the kind. A record in place of one text would end a whole screen. */
const readSection = record({
  settings: record({
    locale: toText,
    country_code: toCountryCode,
    languages: listOf(record({ code: toText, title: toText, icon_url: toText })),
    instructions: listOf(record({ action: toText })),
  }),
  texts,
  components: recordOf(record()),
  assets: record({ images: texts, videos: record() }),
  theme: record({
    fonts: texts,
    colors: recordOf(readColor),
    layouts: recordOf(record()),
    typefaces: listOf(texts),
  }),
});

const readTree = record({
  brand_name: toText,
  website_url: toText,
  phone: toText,
  privacy_policy_url: toText,
  terms_and_conditions_url: toText,
  cancel_policy_url: toText,
  meta_properties: record({ favicon_url: toText, share: record({ title: toText }) }),
  customer: record({ settings: record({ country_code: toCountryCode }), texts: record({ general: texts }) }),
  pro: record({ settings: record({ dialing_code: toCountryCode }) }),
  texts,
  assets: record({ images: texts }),
});

/**
 * The server's tree, fit to be laid over the default one. A module's section that is null, or no record at all, keeps
 * its current content.
 */
export function readAnswer(answer: unknown, current: ConfigurationTree, modules: readonly string[]): ConfigurationTree {
  const tree = readTree(answer) as PlainRecord | undefined;
  if (!tree) throw new Error('The server sent no configuration!');
  for (const name of modules) if (name in tree) tree[name] = readSection(tree[name]) ?? current[name];
  return tree;
}
