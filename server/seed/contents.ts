import type { TemplateSection } from '#/App/Data/types';
import type { Clock } from '../clock';
import type { ContentRecord } from '../records';
import { home } from './story/home';
import { about, jonas, mia, priya, sam } from './story/people';
import { breathingBasics, calmEvenings, kinderBack } from './story/programmes';
import { search, sessions } from './story/sessions';

/** What stands on the pages of `menus.ts`. */
export const contents = (clock: Clock): ContentRecord[] => [
  page(1, () => home(clock)),
  page(2, sessions),
  page(3, search),
  page(14, about),
  page(20, breathingBasics),
  page(21, priya),
  page(22, jonas),
  page(23, mia),
  page(24, sam),
  page(30, calmEvenings),
  page(31, kinderBack),
];

/** Put together whenever it is read: what happens at the studio is always still to come. */
function page(id: number, sections: () => TemplateSection[]): ContentRecord {
  return {
    id,
    get sections() {
      return sections();
    },
  };
}
