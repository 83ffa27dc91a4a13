import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { AppRoutes } from '../AppRoutes';
import { LicenseAgreementScreenComponent, PrivacyPolicyScreenComponent } from './legalPageScreens';

/** The legal pages, each as a screen of its own, and as a card for where cards are open. */
export const LegalScreens: readonly ScreenDefinition[] = [
  { name: AppRoutes.LicenseAgreement, getComponent: () => LicenseAgreementScreenComponent },
  { name: AppRoutes.PrivacyPolicy, getComponent: () => PrivacyPolicyScreenComponent },
  {
    name: AppRoutes.LicenseAgreementModal,
    getComponent: () => LicenseAgreementScreenComponent,
    options: { presentation: 'modal' },
  },
  {
    name: AppRoutes.PrivacyPolicyModal,
    getComponent: () => PrivacyPolicyScreenComponent,
    options: { presentation: 'modal' },
  },
];
