import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { BookConfig } from '../BookConfig';
import { loadAppointment } from './loadAppointment';

/** The staff's views, which customers never need. The booking's engine, which these ask, has opened them. */
export const lateAppointment = lateViews(BookConfig, loadAppointment);
