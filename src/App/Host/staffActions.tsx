import {
  BookConfig,
  BookScreens,
  INavigateToBookAppointmentUseCaseType,
  INavigateToNewCustomerUseCaseType,
} from '#/Book';
import { ModuleView } from '#/Core/Presentation/Navigation/Navigator/ModuleView';
import { get, openBookingModule, type Place } from './hostActions';

/** The appointments of those who work at the studio, for `staff@lumet.test`. */
export const staffActions: Record<string, (place: Place) => Promise<unknown>> = {
  'A new appointment': (place) => {
    placeScreens(place);
    return get(INavigateToBookAppointmentUseCaseType, BookConfig).execute({ date: new Date() });
  },
  'A customer for the host': (place) => {
    placeScreens(place);
    return get(INavigateToNewCustomerUseCaseType, BookConfig).execute();
  },
  'The appointment of a job': async (place) => openBookingModule(place, { type: 'appointment', job_id: 9101 }),
};

/** As a host has them that opens single screens of the module by itself. */
function placeScreens(place: Place): void {
  place(() => <ModuleView screens={BookScreens} onReturn={() => place()} />);
}
