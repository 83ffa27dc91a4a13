import { STUDIO_URL } from '../address';
import { germanTexts } from '../seed/germanTexts';
import type { APICall } from './paths';

type Reader = Pick<APICall, 'headers'>;

export const readsGerman = ({ headers }: Reader): boolean => headers['x-client-language'] === 'de';

/** The record in German, with the German web pages too, for a customer who reads that. Others get it as it is. */
export const inLanguageOf = <T>(reader: Reader, record: T): T =>
  readsGerman(reader)
    ? JSON.parse(JSON.stringify(record, (_, value) => (typeof value === 'string' ? inGerman(value) : value)))
    : record;

/** A text without a translation stays as it is: most texts in a record are no words. */
export const inGerman = (text: string): string =>
  Object.hasOwn(germanTexts, text) ? germanTexts[text]! : text.replace(WEB_PAGE, '$1de/$2');

const WEB_PAGE = new RegExp(`^(${STUDIO_URL}/pages/)(\\w+)$`);
