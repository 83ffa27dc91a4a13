import type { MenuOption } from '../../src/App/Data/types';
import { STUDIO_URL } from '../address';

/** The contents stand in `contents.ts`, under the same ids. */
export const menus = (): MenuOption[] => [
  menu(1, 'Home', 'home', 'primary', { icon_url: icon('home') }),
  menu(2, 'Sessions', 'sessions', 'primary', { icon_url: icon('sessions') }),
  menu(3, 'Search', 'search', 'primary', { type: 'search', icon_url: icon('search') }),
  menu(11, 'Terms', 'license-agreement', 'secondary', {
    type: 'terms_and_conditions',
    icon_url: icon('license_agreement'),
  }),
  menu(12, 'Privacy', 'privacy-policy', 'secondary', { type: 'privacy_policy', icon_url: icon('privacy_policy') }),
  // The application's own spelling.
  menu(13, 'Regions', 'pegions', 'secondary', { type: 'regions', icon: 'location' }),
  menu(20, 'Breathing basics', 'breathing-basics', 'hidden'),
];

function menu(
  id: number,
  title: string,
  screen_name: string,
  position: string,
  others: Partial<MenuOption> = {},
): MenuOption {
  return { id, title, type: 'dynamic', position, screen_name, resource_name: `menus/${id}/content`, ...others };
}

function icon(name: string): string {
  return `${STUDIO_URL}/files/icons/${name}.png`;
}
