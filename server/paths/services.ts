import type { BookableService, Id } from '#/Book/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { asRecord } from '../api/asRecord';
import { asText } from '../api/asText';
import { inLanguageOf } from '../api/language';
import type { Call, Paths } from '../api/paths';
import { Refusal } from '../api/refusal';
import { describeService } from '../booking/order';
import { addresses } from '../seed/addresses';

/** What can be booked, and how customers find it. */
export const servicePaths: Paths = {
  'GET services': ({ studio }) => ({ data: studio.records.service.map((service) => describeService(service)) }),
  'GET services/:id': ({ studio, id, params }) => {
    const record = studio.records.service.find((one) => isSameId(one.id, id));
    if (!record) return { data: null };
    const service = describeService(record);
    const { positions } = asRecord(asRecord(params.filter).choices);
    const isWanted = (position: string) => !Array.isArray(positions) || positions.includes(position);
    const choices = service.choices.filter((choice) => choice.positions?.some(isWanted));
    return { data: { ...service, choices } };
  },
  'GET search': (call) => {
    const { phrase, sections, ...others } = asRecord(call.params.query);
    if (Array.isArray(sections) && sections.includes('most_popular')) return { data: listPopular(call) };
    return { data: search(call, asText(phrase), others) };
  },
  'GET search_address': ({ params }) => {
    const wanted = withoutBlanks(asRecord(params.query).phrase);
    return { data: addresses.filter(({ postcode }) => wanted && withoutBlanks(postcode).startsWith(wanted)) };
  },
  'POST application_feedback': ({ namespace, data: { source, text } }) => {
    if (namespace !== 'shared') throw new Refusal(404, 'The studio does not know this address.');
    if (source !== 'after_booking' || typeof text !== 'string') {
      throw new Refusal(400, 'The studio cannot read this feedback.');
    }
    return {};
  },
};

const withoutBlanks = (text: unknown): string => asText(text).replaceAll(/\s/g, '').toUpperCase();

/** In the words that the customer reads. The popular ones come first, where applications may leave them out. */
function search(call: Call, phrase: string, others: Record<string, unknown>): BookableService[] {
  const popular = listPopular(call).flatMap(({ id }) => id ?? []);
  const inOrder = listVisible(call).toSorted((a, b) => rank(popular, a.id) - rank(popular, b.id));
  return inLanguageOf(call, inOrder).filter((service) => {
    const { title, description, keywords } = service;
    const words = JSON.stringify([title, description, keywords]).toLowerCase();
    const fits = Object.entries(others).every(([key, value]) => String(asRecord(service)[key]) === String(value));
    return fits && words.includes(phrase.toLowerCase());
  });
}

function listVisible({ studio }: Call): BookableService[] {
  return studio.records.service
    .filter(({ visible }) => visible)
    .map((service) => ({ type: 'service', ...describeService(service), choices: undefined }));
}

const POPULAR = [101, 102, 105];

const rank = (ids: Id[], id: Id): number => (ids.includes(id) ? ids.indexOf(id) : ids.length);

const listPopular = (call: Call): Partial<BookableService>[] => [
  { type: 'delimiter', title: 'Popular services' },
  ...listVisible(call).filter(({ id }) => POPULAR.includes(Number(id))),
  { type: 'button', id: 103, description: 'Not sure?', title: 'Start with a consultation' },
];
