/** The names by which the server's configuration addresses the account's views, as the core's do for the kit. */
export const AccountConfiguration = {
  ComponentNames: {
    rootScreen: 'root_screen',
    account: 'account',
    payments: 'payments',
    changePasswordScreen: 'change_password',
    accountDetails: 'account_details',
    accountDetailsScreen: 'account_details_screen',
    contactsDetails: 'contacts_details',
    accountManagement: 'account_management',
    user: 'user',
    accountSettingsScreen: 'account_settings_screen',
    sectionRow: 'section_row',
    deletion: 'deletion',
    phoneInput: 'phone_input',
    countryList: 'country_list',
    panel: 'panel',
    accountTertiaryButton: 'account_tertiary_button',
  },
} as const;
