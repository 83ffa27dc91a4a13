/** The name by which the server's configuration addresses the card, among the account's. */
export const PreferencesConfiguration = { ComponentNames: { rootScreen: 'communication_preferences' } } as const;
