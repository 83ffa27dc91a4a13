/** The keys under which the device keeps for the next start what every request carries. */
export const StorageMap = {
  sid: 'sid_token',
  profile_keyword: 'profile_keyword',
  language: 'language',
  behavior: 'api_behavior',
} as const;
