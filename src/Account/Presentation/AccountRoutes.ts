/** The names by which the account's screens are opened. */
export const AccountRoutes = {
  AccountSettings: 'account-settings',
  DeleteAccount: 'delete-account',
} as const;
