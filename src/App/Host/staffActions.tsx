import {
  BookConfig,
  BookScreens,
  INavigateToBookAppointmentUseCaseType,
  INavigateToNewCustomerUseCaseType,
} from '#/Book';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { ModuleView } from '#/Core/Presentation/Navigation/Navigator/ModuleView';
import { get, openBookingModule, type Place } from './hostActions';

/** The appointments of those who work at the studio, for `staff@lumet.test`. */
export const staffActions: Record<string, (place: Place) => Promise<unknown>> = {
  'A new appointment': async (place) => {
    await placeScreens(place);
    return get(INavigateToBookAppointmentUseCaseType, BookConfig).execute({ date: new Date() });
  },
  'A customer for the host': async (place) => {
    await placeScreens(place);
    return get(INavigateToNewCustomerUseCaseType, BookConfig).execute();
  },
  'The appointment of a job': async (place) => openBookingModule(place, { type: 'appointment', job_id: 9101 }),
};

/** Shows the staff's screens as a host does that opens single screens of the module by itself. */
function placeScreens(place: Place): Promise<void> {
  place(() => <ModuleView screens={BookScreens} onReturn={() => place()} />);
  // What was placed before has the same screens, and would open them as long as it is there.
  return waitTimeout(0);
}
