/** The names by which the booking's screens are opened. */
export const BookRoutes = {
  BookAppointment: 'book-appointment',
  CustomerDetails: 'customer-details',
  NewCustomer: 'new-customer',
  BookingProcess: 'booking-process',
  Init: 'init',
  Configurator: 'configurator',
  BeforeAvailability: 'before-availability',
  OnAvailability: 'on-availability',
  AfterAvailability: 'after-availability',
  BeforeSummary: 'before-summary',
  OnSummary: 'on-summary',
  Finish: 'finish',
  Membership: 'membership-details',
} as const;
