import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { CoreScreens } from '#/Core/Presentation/Navigation/Navigator/CoreScreens';
import { lateScreens } from './lateScreens';
import { PaymentsRoutes } from './PaymentsRoutes';

/** The core's come first: nothing is shown until it is known what the customer has to do. */
export const PaymentsScreens: readonly ScreenDefinition[] = [
  ...CoreScreens,
  {
    name: PaymentsRoutes.PaymentDetails,
    getComponent: () => lateScreens('PaymentDetailsScreenComponent'),
    options: { animation: 'fade' },
  },
  {
    name: PaymentsRoutes.PaymentForm,
    getComponent: () => lateScreens('PaymentFormScreenComponent'),
    options: { animation: 'fade' },
  },
];
