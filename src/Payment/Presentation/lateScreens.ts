import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { PaymentConfig } from '../PaymentConfig';
import { loadScreens } from './loadScreens';

/** Screens, cards and forms. */
export const lateScreens = lateViews(PaymentConfig, loadScreens);
