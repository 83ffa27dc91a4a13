import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { asRecord } from '../api/asRecord';
import { asText } from '../api/asText';
import { forStaff, type Paths } from '../api/paths';
import { describeAppointment, saveAppointment } from '../staff/appointments';
import { saveClient } from '../staff/clients';

/** What the studio's staff asks for: its appointments, and whom these are with. */
export const staffPaths: Paths = {
  'GET jobs/:id/calendar_event': forStaff(({ studio, id }) => {
    const appointment = studio.records.appointment.find((one) => isSameId(one.id, id));
    return { data: appointment ? describeAppointment(studio, appointment) : null };
  }),
  'POST save_calendar_event': forStaff(saveAppointment),
  'GET clients': forStaff(({ studio, params }) => {
    const phrase = asText(asRecord(params.query).name).toLowerCase();
    const fits = ({ first_name, last_name }: { first_name?: string; last_name?: string }) =>
      `${first_name ?? ''} ${last_name ?? ''}`.toLowerCase().includes(phrase);
    return { data: studio.records.client.filter(fits) };
  }),
  'POST clients': forStaff((call) => ({ data: saveClient(call) })),
  'GET units': forStaff(({ studio }) => ({ data: studio.records.unit })),
  'GET contractors/:id/units': forStaff(({ studio, id }) => ({
    data: studio.records.unit.filter(({ contractor }) => contractor && isSameId(contractor, id)),
  })),
};
