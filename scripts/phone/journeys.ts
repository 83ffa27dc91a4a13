/** The application's screens, each with what is pressed one after the other from the start on. */
export const journeys: Record<string, string[]> = {
  Home: [],
  Sessions: ['Sessions'],
  'Sessions for the night': ['Sessions', 'Sleep'],
  'All sessions': ['Sessions', 'All'],
  Search: ['Search'],
  More: ['More'],
  'A page of the studio': ['More', 'About us'],
  'A course': ['Sleep'],
  'A class': ['Take a seat'],
  'Build information': ['More', 'Build information'],
  Language: ['More', 'Language'],
  Regions: ['More', 'Regions'],
  'Signing up': ['More', 'Login', 'Sign up'],
  'A sign-up with mistakes': ['More', 'Login', 'Sign up', 'Add referral code', 'Register'],
  'A forgotten password': ['More', 'Login', 'Forgot password?'],
  'Claiming an account': ['More', 'Login', 'More information', 'Claim account'],
};

/** The same with a customer signed in. */
export const customerJourneys: Record<string, string[]> = {
  'More for a customer': ['More'],
};
