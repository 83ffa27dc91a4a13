import { getNewTimeZone, isEngineBehind } from '../Dates/timeZone';

/** A date pattern, such as "YYYY-MM-DD HH:mm". */
export interface DatetimeFormatting {
  format?: string;
}

/** What fills a text: `[$key]` by name, or `%1$` by place. Numbers are times. */
export type Placeholders = Record<string, unknown> | unknown[];

interface TextOptions {
  datetime_formatting?: DatetimeFormatting | null;
}

/** What the same date is written otherwise in. */
const getPlace = (): string => `${Date.locale} ${getNewTimeZone().value}`;

/** Texts with their values filled in, by the record of values, then by place and text. They go with the record. */
const filledTexts = new WeakMap<Placeholders, Map<string, string>>();

const MAX_DATES = 1000;
/** Dates that are written already: that is slow on phones, and each answer names the same ones again. */
const writtenDates = new Map<string, string>();

/**
 * Fills the placeholders of a text with the values that the server sends beside it, times in Unix seconds as dates.
 * Lists draw their texts again and again: the same text with the same record gives what it gave first. In another
 * locale it is filled anew, since a page that comes in another language keeps the records that are equal, and in another
 * time zone, since customers travel.
 */
export function parseString(text?: string | null, values?: Placeholders | null, options?: TextOptions): string {
  // One of digits alone may have come as a number, and one that is missing as false.
  const written = String(typeof text === 'number' ? text : text || '');
  if (!written || !values || (Array.isArray(values) && values.length === 0)) return written;
  let results = filledTexts.get(values);
  if (!results) filledTexts.set(values, (results = new Map()));
  const key = `${getPlace()} ${written}`;
  let result = results.get(key);
  if (result === undefined) {
    result = Array.isArray(values) ? fillByPlace(written, values, options) : fillByName(written, values, options);
    results.set(key, result);
  }
  return result;
}

/** A time by the given pattern, else as the business's locale has it, where the device is. Fails for an invalid date. */
export function formatDate(time: Date, options?: TextOptions): string {
  const date = isEngineBehind() ? Date.create(time, { timezone: getNewTimeZone().value }) : time;
  const pattern = options?.datetime_formatting?.format;
  if (!pattern) return date.getFormatedValue();
  try {
    return date.format(pattern);
  } catch (error) {
    console.warn(error);
    console.warn(`Invalid date format ${pattern}!`);
    return date.getFormatedValue();
  }
}

/** For a short line that is drawn as a plain text. `HTMLView` draws markup, and understands all of it. */
export const removeHTML = (text: string): string =>
  text.replace(/<.*?>/g, '').replaceAll('&nbsp;', ' ').replaceAll('&rsquo;', "'").trim();

/** A value may hold the placeholder of a later key, which is filled too. */
function fillByName(text: string, values: Record<string, unknown>, options?: TextOptions): string {
  let filled = text;
  for (const [key, value] of Object.entries(values)) {
    // A function, since "$&" in a text would stand for the placeholder.
    filled = filled.replaceAll(`[$${key}]`, () => (value ? writeValue(value, options) : ''));
  }
  return filled;
}

function fillByPlace(text: string, values: unknown[], options?: TextOptions): string {
  return text.replace(/%(\d+)\$/g, (placeholder, place: string) => {
    const value = values[Number(place) - 1];
    return value === undefined ? placeholder : writeValue(value ?? '', options);
  });
}

function writeValue(value: unknown, options?: TextOptions): string {
  if (typeof value === 'string') return value;
  return typeof value === 'number' ? writeTime(value, options) : JSON.stringify(value);
}

function writeTime(seconds: number, options?: TextOptions): string {
  const key = JSON.stringify([seconds, options?.datetime_formatting?.format, getPlace()]);
  let text = writtenDates.get(key);
  if (text === undefined) {
    const date = Date.create(seconds, 'unix');
    if (!date.isValid()) return String(seconds);
    if (writtenDates.size === MAX_DATES) writtenDates.clear();
    writtenDates.set(key, (text = formatDate(date, options)));
  }
  return text;
}
