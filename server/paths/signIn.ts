import { readTokenPayload } from '#/Auth/Data/readTokenPayload';
import { GUEST_TYPE, type SocialCredentials } from '#/Auth/Data/types';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { expectFields } from '../api/expectFields';
import { unlessEnded, type Answer, type Call, type Handler, type Paths } from '../api/paths';
import { Refusal } from '../api/refusal';
import { handOverBookings } from '../booking/save';
import { addUser, beginSession, findCustomer } from '../customers/accounts';
import { addContact, handOver, markDefault, setChannels } from '../customers/contacts';
import { creditReferral, handOverCredits } from '../customers/credits';
import { readGrant, sendMail, type Grant } from '../customers/mails';
import { isPasswordOf, setPassword } from '../customers/passwords';
import { redeemCode } from '../oauth';
import type { UserRecord } from '../records';
import { customer, guest } from '../seed/users';
import type { Studio } from '../studio';

/** How a guest becomes a customer, and a customer gets back in. */
const paths: Paths = {
  'GET social_providers': ({ studio }) => ({ data: studio.records.provider }),
  'POST login': (call) => welcome(call, identify(call)),
  'POST register': (call) => {
    const { studio, data } = call;
    if (data.type_id === GUEST_TYPE) return sessionOf(studio, addUser(studio, guest));
    return welcome(call, register(call));
  },
  'POST key_value_store': ({ studio, data: { key, value } }) => {
    if (typeof key !== 'string' || typeof value !== 'string') throw new Refusal(400, 'Key and value are texts.');
    studio.values.set(key, value);
    return {};
  },
  'GET register_token_infos/:id': ({ studio, id }) => {
    const grant = studio.grants.get(id.replace(/^id:/, ''));
    return { data: grant?.purpose === 'invitation' ? grant.customer : null };
  },

  'POST request_reset_password': mail('password'),
  'POST request_auto_login_token': mail('session'),
  'POST claim_account': mail('session'),
  'POST reset_password': ({ studio, data: { token, password, confirm_password } }) => {
    const { email } = readGrant(studio, 'password', token);
    const user = findCustomer(studio, email);
    if (!user) throw new Refusal(400, 'This account is gone.');
    setPassword(studio, user, password, confirm_password);
    studio.grants.delete(String(token));
    return { data: { username: user.username } };
  },
};

export const signInPaths: Paths = Object.fromEntries(
  Object.entries(paths).map(([path, handler]) => [path, unlessEnded(handler)]),
);

const sessionOf = (studio: Studio, user: UserRecord): Answer => ({
  data: { session: { sid: beginSession(studio, user) } },
});

function welcome({ studio, user: before }: Call, user: UserRecord): Answer {
  if (before?.type_id === GUEST_TYPE) {
    handOver(before, user);
    handOverBookings(studio, before, user);
    handOverCredits(studio, before, user);
  }
  return sessionOf(studio, user);
}

/** Who signs in: by password, by the token of a mailed link or by another provider. */
function identify({ studio, data }: Call): UserRecord {
  if (isRecord(data.social)) return identifyBySocial(studio, data.social as unknown as SocialCredentials);
  const user = findCustomer(studio, data.username ?? data.email);
  if ('auto_login_token' in data) {
    const { email } = readGrant(studio, 'session', data.auto_login_token);
    if (!user || user !== findCustomer(studio, email)) throw new Refusal(400, 'This link is for another address.');
    studio.grants.delete(String(data.auto_login_token));
    return user;
  }
  if (!user || !isPasswordOf(studio, user, data.password)) throw new Refusal(400, 'Email or password is wrong.');
  return user;
}

function identifyBySocial(studio: Studio, credentials: SocialCredentials): UserRecord {
  const { social_provider_id, id_token, oauth_id = id_token } = credentials;
  const type = studio.records.provider.find(({ id }) => isSameId(id, social_provider_id))?.type;
  // The other providers cannot be asked from here: tests say whom they would name.
  const ofTest = () => (type && type !== 'Email' ? /^test:(.+@.+)$/.exec(oauth_id ?? '')?.[1] : undefined);
  const email = type === 'OAuth2' ? redeemCode(studio, credentials) : ofTest();
  if (!email) throw new Refusal(400, 'This sign-in was not accepted. Please try again.');
  const { first_name, last_name } = readName(studio, credentials);
  return findCustomer(studio, email) ?? addUser(studio, (id) => customer(id, email, first_name, last_name));
}

/** The name that the device has stored for the owner of the token. */
function readName({ values }: Studio, { id_token }: SocialCredentials): { first_name?: string; last_name?: string } {
  try {
    return JSON.parse(values.get(String(readTokenPayload(id_token ?? '').sub)) ?? '{}');
  } catch {
    // The customer can enter it later.
    return {};
  }
}

function register({ studio, data, user: before }: Call): UserRecord {
  const { email, password, first_name, last_name, phone, referrer_code, register_token, preferences } = data;
  expectFields(studio, 'register', { first_name, last_name, phone, email, password });
  if (register_token) readGrant(studio, 'invitation', register_token);
  const code = String(referrer_code).trim().toUpperCase();
  // A guest has a code as well, and is no friend of their own.
  const referrer = studio.records.user.find((one) => one.referral_code === code && one !== before);
  if (referrer_code && !referrer) throw new Refusal(400, 'We do not know this referral code.');
  if (findCustomer(studio, email)) throw new Refusal(409, 'There is an account with this email address already.');

  const user = addUser(studio, (id) => customer(id, String(email), String(first_name), String(last_name)));
  // Friends whom the guest has invited come with the guest's code.
  if (before?.type_id === GUEST_TYPE)
    [user.referral_code, before.referral_code] = [before.referral_code, user.referral_code];
  studio.grants.delete(String(register_token));
  setPassword(studio, user, password, password);
  addContact(user.phones, { value: String(phone) });
  markDefault(user.phones);
  if (isRecord(preferences)) setChannels(user, preferences);
  if (referrer) creditReferral(studio, referrer, user);
  return user;
}

/** Answers the same for an unknown address: the answer must not tell who is a customer. */
function mail(purpose: Grant['purpose']): Handler {
  return ({ studio, data: { email } }) => {
    if (!email) throw new Refusal(400, 'Please enter your email address.');
    const username = findCustomer(studio, email)?.username;
    if (username) sendMail(studio, purpose, { email: username });
    return {};
  };
}
