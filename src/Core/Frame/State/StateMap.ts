/** The cache keys under which the application's state lives. Most arrive with the start parameters. */
export const StateMap = {
  sid: 'sid',
  profile_keyword: 'profile_keyword',
  language: 'language',
  user_application: 'user_application',
  configuration: 'configuration',
  last_sid: 'last_sid',
  device: 'device',
  application_build: 'application_build',
  bundle_build: 'bundle_build',
} as const;
