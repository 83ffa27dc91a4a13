import { getChoicesByPosition } from '#/Book/Data/Choices/choiceItems';
import { BOOKING_POSITIONS, type BookableService, type BookingPosition, type ChoiceItem } from '#/Book/types';

/** The summary is the last one. A position that this version does not know begins the walk anew. */
export function getNextPosition(position: BookingPosition = 'init'): BookingPosition {
  return BOOKING_POSITIONS[BOOKING_POSITIONS.indexOf(position) + 1] ?? 'on_summary';
}

/** The next position at which the service asks something, or the summary, which has more to show than questions. */
export function getBookingTransactionPosition(service?: BookableService, position?: BookingPosition): BookingPosition {
  const next = getNextPosition(position);
  const isStop = !service || next === 'on_summary' || getChoicesByPosition(service.choices ?? [], next).length > 0;
  return isStop ? next : getBookingTransactionPosition(service, next);
}

/** Where the customer is. After a failure the booking may stand elsewhere already than the question on screen. */
export function getShownPosition(
  shown: readonly ChoiceItem[],
  position?: BookingPosition,
): BookingPosition | undefined {
  const { positions = [] } = shown.find(({ visible }) => visible) ?? {};
  return positions.includes(position ?? 'init') ? position : (positions[0] ?? position);
}
