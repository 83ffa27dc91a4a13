import type { BookingTransactionChange } from '../Data/types';
import type { BookableService, User } from '../types';

/** A booking of which nothing is known but the service and who books. `phone` is that of the business. */
export const newBooking = (
  user: User | null | undefined,
  service: BookableService,
  phone?: string,
): BookingTransactionChange => ({
  email: user?.username,
  first_name: user?.first_name,
  last_name: user?.last_name,
  phones: user?.phones,
  source: { phone: service.phone || phone },
  service: { id: service.id },
  state: { position: 'configurator' },
});
