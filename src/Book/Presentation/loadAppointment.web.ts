export const loadAppointment = () => import('./appointment');
