import type { ScreenDefinition } from '../../../Core/Frame/Navigation/types';
import { AppRoutes } from '../AppRoutes';

import { LicenseAgreementScreenComponent, PrivacyPolicyScreenComponent } from './legalPageScreens';

/** Cards draw their header themselves. If the navigator learned that only from the open screen it would mount it anew. */
const card: ScreenDefinition['options'] = { presentation: 'modal', headerShown: false };

/** Each as a screen of its own, and as a card for where cards are open. */
export const LegalScreens: readonly ScreenDefinition[] = [
  { name: AppRoutes.LicenseAgreement, getComponent: () => LicenseAgreementScreenComponent },
  { name: AppRoutes.PrivacyPolicy, getComponent: () => PrivacyPolicyScreenComponent },
  {
    name: AppRoutes.LicenseAgreementModal,
    getComponent: () => LicenseAgreementScreenComponent,
    options: card,
  },
  {
    name: AppRoutes.PrivacyPolicyModal,
    getComponent: () => PrivacyPolicyScreenComponent,
    options: card,
  },
];
