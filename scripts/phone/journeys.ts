/** The application's screens, each with what a customer presses one after the other from the start on. */
export const journeys: Record<string, string[]> = {
  Home: [],
  Sessions: ['Sessions'],
  'Sessions for the night': ['Sessions', 'Sleep'],
  'All sessions': ['Sessions', 'All'],
  Search: ['Search'],
  More: ['More'],
  'A page of the studio': ['More', 'About us'],
  'A course': ['Sleep'],
  'A teacher': ['Mia Hart'],
  'A class': ['Take a seat'],
  'A collection': ['Sessions', 'Move', 'See all'],
  'A recording tells about itself': ['Breath basics'],
  Player: ['Sun salutation'],
  'The bar of the player': ['Sun salutation', 'Minimise player'],
  Downloads: ['Sun salutation', 'Download', 'OK', 'Minimise player', 'More', 'Downloads'],
  'Build information': ['More', 'Build information'],
  Language: ['More', 'Language'],
  Regions: ['More', 'Regions'],
  'A service to book': ['Book'],
  'A booking': ['Deep tissue massage'],
  'A first consultation': ['First consultation'],
  'A few words about the customer': ['First consultation', 'Next'],
  'Tea with a booking': ['First consultation', 'Next', 'Next'],
  'Who to book': ['Deep tissue massage', 'Next'],
  'A time to book': ['Deep tissue massage', 'Next', 'Mia Hart', 'Next'],
  'Extras of a booking': ['Deep tissue massage', 'Next', 'Mia Hart', 'Next', 'Next'],
  'Pictures for a booking': ['Deep tissue massage', 'Next', 'Mia Hart', 'Next', 'Next', 'Next'],
  'Where to come': ['Yoga at your home', 'Next', 'Next', 'Next'],
  'Before a booking': ['Sound bath', 'Next', 'Next', 'Next', 'Next'],
  'Paying for a booking': ['Sound bath', 'Next', 'Next', 'Next', 'Next', 'Next'],
  'A booking that is made': [
    'Sound bath',
    'Next',
    'Next',
    'Next',
    'Next',
    'Next',
    'I have read and agree with the',
    'Next',
  ],
  'A tip': ['Deep tissue massage', 'Next', '£48.00', 'Add a tip', 'Another amount'],
  Membership: ['More', 'Membership'],
  'Leaving the club': ['More', 'Membership', 'Cancel membership', 'Something else'],
  'Inviting friends': ['More', 'Invite friends'],
  Credits: ['More', 'Credits'],
  'An explanation of credits': ['More', 'Credits', 'How do I get credit?'],
  'Account settings': ['More', 'Account'],
  'A new card': ['More', 'Account', 'Add card'],
  'Deleting an account': ['More', 'Account', 'Delete account', 'Something else'],
};

/** The same for customers who are no members, by their address. */
export const othersJourneys: Record<string, Record<string, string[]>> = {
  'ben@lumet.test': {
    'No membership': ['More', 'Membership'],
    'The price for members': ['Sound bath', 'Next', 'Next', 'Next', '£12.00'],
  },
  'dan@lumet.test': { 'A membership that has run out': ['More', 'Membership'] },
  'eve@lumet.test': { 'A cancelled membership': ['More', 'Membership'] },
};

/** The same for visitors, who begin with the welcome screen. */
export const visitorJourneys: Record<string, string[]> = {
  Welcome: [],
  'Signing in': ['Sign in'],
  'A forgotten password': ['Sign in', 'Forgot password?'],
  'Claiming an account': ['Sign in', 'More information', 'Claim account'],
  'Signing up': ['Sign up'],
  'A sign-up with mistakes': ['Sign up', 'Add referral code', 'Sign up'],
  'Signing in for a booking': ['Close', 'First consultation', 'Next'],
  'More for a visitor': ['Close', 'More'],
  'No favourites yet': ['Close', 'More', 'Favourites'],
  'No downloads yet': ['Close', 'More', 'Downloads'],
};

/** The same where the studio shows its film first. */
export const filmJourneys: Record<string, string[]> = { 'A film to begin with': [] };
