import type { ProfileRecord } from '../records';
import { file } from './files';

/** The second one opens with a switch, so that new customers are not asked at each fresh start of this server. */
export const profiles = (): ProfileRecord[] => [
  { keyword: 'uk', title: 'United Kingdom', image_url: file('flags/gb.png') },
  { keyword: 'aus', title: 'Australia', hidden: true, configuration: australia() },
];

const australia = (): ProfileRecord['configuration'] => ({
  phone: '+61 2 5550 0143',
  customer: { settings: { country_code: 'AU' } },
  application: { settings: { locale: 'en_AU', country_code: 'AU' } },
  // A name, which is the same in every language.
  auth: { components: { welcome_screen: { title: 'Lumet Sydney' } } },
});
