import { useEffect } from 'react';
import type { Id } from '#/Book/types';

/** The route of a screen that shows one booking: the host opens it with the booking's id. */
export interface BookingRoute {
  params?: { id?: Id };
}

/** Lets the view model show the booking that the route names, also when the route comes to name another one. */
export function useShownBooking({ init }: { init: (id: Id) => Promise<void> }, { params }: BookingRoute): void {
  useEffect(() => {
    if (params?.id !== undefined) void init(params.id);
  }, [init, params]);
}
