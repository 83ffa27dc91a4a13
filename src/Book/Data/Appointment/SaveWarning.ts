import type { CalendarEventWarning } from './types';

/** The server wants the staff to decide about a save, or to know something of it. */
export class SaveWarning extends Error {
  constructor(readonly warning: CalendarEventWarning) {
    super(warning.message);
  }
}
