import type { MenuOption } from '#/App/Data/types';

const titles: Record<string, string> = {
  home: 'Start',
  sessions: 'Übungen',
  search: 'Suche',
  about: 'Über uns',
  pegions: 'Regionen',
  'license-agreement': 'Nutzungsbedingungen',
  'privacy-policy': 'Datenschutz',
  'build-information': 'Über diese App',
};

/** The menus for customers who read German. The pages themselves have English contents alone. */
export const withGermanTitle = (menu: MenuOption): MenuOption => ({
  ...menu,
  title: titles[menu.screen_name] ?? menu.title,
});
