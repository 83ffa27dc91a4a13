/** "pegions" is how the business's reports know the regions. */
export const AppRoutes = {
  App: 'app',
  More: 'more',
  ClassEventDetails: 'class-event-details',
  Intro: 'intro',
  Menu: 'menu',
  Rate: 'rate',
  BuildInformation: 'build-information',
  LicenseAgreement: 'license-agreement',
  PrivacyPolicy: 'privacy-policy',
  LicenseAgreementModal: 'license-agreement-modal',
  PrivacyPolicyModal: 'privacy-policy-modal',
  Regions: 'pegions',
  Languages: 'languages',
} as const;
