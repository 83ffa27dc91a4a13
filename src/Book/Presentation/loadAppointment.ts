import * as appointment from './appointment';

export const loadAppointment = () => appointment;
