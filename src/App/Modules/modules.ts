import { Account } from './Account';
import { Auth } from './Auth';
import { Book } from './Book';
import { MediaLibrary } from './MediaLibrary';
import { Membership } from './Membership';
import { Payment } from './Payment';
import { Preferences } from './Preferences';
import { Tip } from './Tip';
import type { FeatureModule } from './types';

/** Every feature of the application, in the order in which they are created. */
export const modules: readonly FeatureModule<any>[] = [
  MediaLibrary,
  Preferences,
  Auth,
  Account,
  Membership,
  Book,
  Tip,
  Payment,
];
