import type { ClassEvent } from '#/App/Data/ClassEvents/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { type Call, type Handler, type Paths, signedIn } from '../api/paths';
import { Refusal } from '../api/refusal';
import type { EventRecord, UserRecord } from '../records';

/** The studio's classes. */
export const eventPaths: Paths = {
  'GET events/:id': (call) => {
    const event = findEvent(call);
    return { data: event ? asSeenBy(call.user, event) : null };
  },
  'POST events/:id/enroll': change((event, { id }) => {
    if (event.customers.includes(id)) throw new Refusal(409, 'You have a place in this class already.');
    if (countPlaces(event) <= 0) throw new Refusal(409, 'Somebody was faster: all places are taken.');
    event.customers.push(id);
  }),
  'POST events/:id/unenroll': change((event, { id }) => {
    if (!event.customers.includes(id)) throw new Refusal(409, 'You have no place in this class.');
    event.customers = event.customers.filter((customer) => customer !== id);
  }),
};

function change(act: (event: EventRecord, user: UserRecord) => void): Handler {
  return signedIn((call) => {
    const { user } = call;
    if (user.type_id === 1) throw new Refusal(403, 'Please sign in first.');
    const event = findEvent(call);
    if (!event) throw new Refusal(404, 'The studio does not know this class.');
    act(event, user);
    return { data: asSeenBy(user, event) };
  });
}

function findEvent({ studio, id }: Call): EventRecord | undefined {
  return studio.records.event.find((event) => isSameId(event.id, id));
}

const countPlaces = ({ places, customers, others }: EventRecord): number => places - customers.length - others;

function asSeenBy(user: UserRecord | undefined, event: EventRecord): ClassEvent {
  const { places: _places, customers, others, ...record } = event;
  const hasPlace = user !== undefined && customers.includes(user.id);
  const free = countPlaces(event);
  return {
    ...(hasPlace ? leaving : free > 0 ? entering : { status: 'All places are taken.' }),
    participants_count: customers.length + others,
    placeholders: { class: record.title, starts: record.starts_at, free: String(free) },
    ...record,
  };
}

const entering: Partial<ClassEvent> = {
  status: 'Places left: [$free]',
  cta_button: {
    title: 'Take a place',
    subtitle: 'If something comes up, just leave again.',
    action: { type: 'enroll' },
    alert: { title: '[$class]', description: 'Shall we keep a place for you on [$starts]?' },
  },
};

const leaving: Partial<ClassEvent> = {
  status: 'You have a place.',
  cta_button: {
    title: 'Leave the class',
    action: { type: 'unenroll' },
    alert: { title: '[$class]', description: 'Shall we give your place to somebody else?' },
  },
};
