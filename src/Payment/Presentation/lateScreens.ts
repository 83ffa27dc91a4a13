import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { PaymentConfig } from '../PaymentConfig';
import { loadScreens } from './loadScreens';

/** Screens, cards and forms, which are loaded when the first of them is drawn. */
export const lateScreens = lateViews(PaymentConfig, loadScreens);
