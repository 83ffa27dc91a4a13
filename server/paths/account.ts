import { STUDIO_URL } from '../address';
import { expectEntry } from '../api/expectEntry';
import { expectFields } from '../api/expectFields';
import { type Call, type Handler, type Paths, signedIn } from '../api/paths';
import { Refusal } from '../api/refusal';
import { formatPrice } from '../booking/money';
import { addContact, markDefault, readAddress, setChannels, type Contact } from '../customers/contacts';
import { creditsOf, sumOf } from '../customers/credits';
import { membershipOf } from '../customers/membership';
import { isConfirmedBy, setPassword } from '../customers/passwords';
import type { UserRecord } from '../records';
import { formatAddress } from '../seed/users';
import type { Studio } from '../studio';

type SignedIn = Call & { user: UserRecord };
type List = 'addresses' | 'phones';

/** The signed-in customer's, or the guest's, own record and what belongs to it. */
export const accountPaths: Paths = {
  'GET user': signedIn(({ studio, user }) => ({ data: describeUser(studio, user) })),
  'POST user': signedIn(({ studio, user, data: { first_name, last_name, language } }) => {
    const changes = Object.entries({ first_name, last_name, language }).filter(([, value]) => value !== undefined);
    if (changes.some(([, value]) => typeof value !== 'string'))
      throw new Refusal(400, 'Please check what you have entered.');
    return { data: describeUser(studio, Object.assign(user, Object.fromEntries(changes))) };
  }),
  'GET user/preferences': signedIn(({ user }) => ({ data: user.preferences })),
  'POST user/preferences': signedIn(({ user, data }) => ({ data: setChannels(user, data) })),
  'POST avatar': signedIn(({ studio, user, data: { token } }) => {
    if (!studio.uploads.has(String(token))) throw new Refusal(400, 'Please choose the picture again.');
    user.avatar = { url: `${STUDIO_URL}/files/uploads/${String(token)}` };
    return { data: user.avatar };
  }),
  'POST change_password': signedIn(({ studio, user, data }) => {
    if (!isConfirmedBy(studio, user, data.old_password)) throw new Refusal(400, 'The old password is wrong.');
    setPassword(studio, user, data.new_password, data.confirm_new_password);
    return {};
  }),
  'POST request_delete_account': signedIn(({ studio, user, data }) => {
    if (!isConfirmedBy(studio, user, data.password)) throw new Refusal(400, 'The password is wrong.');
    user.delete_account_requested = true;
    return { success: [{ message: 'We will delete your account within 30 days.' }] };
  }),

  ...pathsOf('addresses', ({ user, data }) => {
    const lines = readAddress(data);
    if (!lines.address_line_one && !lines.address_line_two) throw new Refusal(400, 'Please enter the street.');
    const address = data.id === undefined ? addContact(user.addresses) : expectEntry(user.addresses, data.id);
    return Object.assign(address, lines, { address_formatted: formatAddress(lines) });
  }),
  ...pathsOf('phones', ({ studio, user, data: { value } }) => {
    expectFields(studio, 'register', { phone: value });
    return Object.assign(addContact(user.phones), { value: String(value) });
  }),
};

/** The customer's record, as their device gets it. */
function describeUser(studio: Studio, user: UserRecord) {
  const credit = sumOf(creditsOf(studio, user));
  return {
    ...user,
    membership: membershipOf(studio, user),
    credit: credit / 100,
    credit_formatted: formatPrice(credit),
  };
}

/** The paths of a list in the user's record, where `save` adds an entry or changes one. */
function pathsOf(list: List, save: (call: SignedIn) => Contact): Paths {
  const choose = (call: SignedIn, entry: Contact): ReturnType<Handler> => {
    markDefault(call.user[list], call.data.default === true ? entry : undefined);
    return { data: entry };
  };
  return {
    [`GET ${list}`]: signedIn(({ user }) => ({ data: user[list] })),
    [`POST ${list}`]: signedIn((call) => choose(call, save(call))),
    [`POST ${list}/:id`]: signedIn((call) => choose(call, expectEntry<Contact>(call.user[list], call.id))),
    [`DELETE ${list}`]: signedIn(({ user, data }) => {
      const entries: Contact[] = user[list];
      entries.splice(entries.indexOf(expectEntry(entries, data.id)), 1);
      markDefault(entries);
      return {};
    }),
  };
}
