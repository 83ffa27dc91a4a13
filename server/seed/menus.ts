/*
 * Lists the entries of the application's menus, in the order of the array and not of the ids. Each
 * row goes through menu, which fills in the usual fields and lets the row replace them. Two other
 * places depend on the values here: the contents are found by id, and germanTitles.ts looks up its
 * titles by screen_name, so a renamed screen falls back to its English title.
 */
import type { MenuOption } from '#/App/Data/types';
import { icon } from './files';

/** The contents stand in `contents.ts`, under the same ids. */
export const menus = (): MenuOption[] => [
  menu(1, 'Home', 'home', 'primary', { icon_url: icon('home') }),
  menu(2, 'Sessions', 'sessions', 'primary', { icon_url: icon('sessions') }),
  menu(3, 'Search', 'search', 'primary', { type: 'search', icon_url: icon('search') }),
  menu(4, 'Book', 'booking-process', 'primary', { type: 'book', icon_url: icon('book') }),
  menu(5, 'Favourites', 'favourites', 'secondary', { type: 'favourites', icon_url: icon('heart') }),
  menu(6, 'Downloads', 'downloads', 'secondary', { type: 'downloads', icon_url: icon('downloads') }),
  menu(7, 'Account', 'account-settings', 'secondary', { type: 'account_details', icon_url: icon('account') }),
  menu(8, 'Membership', 'membership', 'secondary', { type: 'membership', icon_url: icon('membership') }),
  menu(9, 'Credits', 'credits', 'secondary', { type: 'credits', icon_url: icon('credits') }),
  menu(10, 'Invite friends', 'invite', 'secondary', { type: 'invite_and_earn', icon_url: icon('invite') }),
  menu(14, 'About us', 'about', 'secondary', { icon_url: icon('team') }),
  // The application's own spelling.
  menu(13, 'Regions', 'pegions', 'secondary', { type: 'regions', icon: 'location' }),
  menu(11, 'Terms', 'license-agreement', 'secondary', {
    type: 'terms_and_conditions',
    icon_url: icon('license_agreement'),
  }),
  menu(12, 'Privacy', 'privacy-policy', 'secondary', { type: 'privacy_policy', icon_url: icon('privacy_policy') }),
  menu(15, 'Build information', 'build-information', 'secondary', {
    type: 'build_information',
    icon_url: icon('build_information'),
  }),
  menu(20, 'Breathing basics', 'breathing-basics', 'hidden'),
  menu(21, 'Priya Nair', 'priya', 'hidden'),
  menu(22, 'Jonas Weber', 'jonas', 'hidden'),
  menu(23, 'Mia Hart', 'mia', 'hidden'),
  menu(24, 'Sam Osei', 'sam', 'hidden'),
  menu(30, 'Seven calm evenings', 'calm-evenings', 'hidden'),
  menu(31, 'A kinder back', 'kinder-back', 'hidden'),
];

/**
 * A row that gives no others, such as the hidden ones, becomes a dynamic page without an icon.
 * Being a function declaration, it can be used above the place where it stands.
 */
function menu(
  id: number,
  title: string,
  screen_name: string,
  position: string,
  others: Partial<MenuOption> = {},
): MenuOption {
  // The spread comes last so that type can be replaced: row 4 ends with the type book, and still
  // has menus/4/content as its resource_name.
  return { id, title, type: 'dynamic', position, screen_name, resource_name: `menus/${id}/content`, ...others };
}
