/** After the booking's script, where it finds what both need (`FOLLOWERS` in `metro.config.js`). */
export const loadAppointment = async () => {
  await import('./screens');
  return import('./appointment');
};
