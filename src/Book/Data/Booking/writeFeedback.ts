import type { User } from '#/Book/types';

interface Feedback {
  rating: number;
  feedback?: string;
  /** Of the booking. */
  service?: string;
  /** The server's address. */
  instance?: string;
  user?: User | null;
}

/** What the business reads of a rating: one line for each thing, empty where there is nothing to tell. */
export function writeFeedback({ rating, feedback, service, instance, user }: Feedback): string {
  const lines = {
    Client: `${user?.first_name ?? ''} ${user?.last_name ?? ''}`,
    Rating: rating,
    Feedback: feedback,
    Instance: instance,
    Service: service,
    Postcode: user?.addresses?.[0]?.postcode,
  };
  return Object.entries(lines)
    .map(([name, value]) => `${name}: ${value ?? ''} \n`)
    .join('');
}
