import { randomUUID } from 'node:crypto';
import type { RegisterTokenInfo } from '#/Auth/Data/types';
import { STUDIO_URL } from '../address';
import { Refusal } from '../api/refusal';
import type { Studio } from '../studio';

/** Nothing is sent: tests read the mails from the control interface. */
export interface Mail {
  to: string;
  subject: string;
  link: string;
  token: string;
}

/** What the token of a mailed link is good for, once, and for whom. */
export interface Grant {
  purpose: 'password' | 'session' | 'invitation';
  customer: RegisterTokenInfo;
}

const MAILS = {
  password: {
    subject: 'Choose a new password',
    linkTo: (token: string) => `/recover-password/${token}`,
  },
  session: {
    subject: 'Your link to sign in',
    linkTo: (token: string, email: string) =>
      `/?qv_payload[auto_login_token]=${token}&qv_payload[username]=${encodeURIComponent(email)}`,
  },
  invitation: {
    subject: 'Your invitation to Lumet',
    linkTo: (token: string) => `/?qv_screen=register&merge_token=${token}`,
  },
};

export function sendMail(
  { mails, grants }: Pick<Studio, 'mails' | 'grants'>,
  purpose: Grant['purpose'],
  customer: RegisterTokenInfo & { email: string },
  token: string = randomUUID(),
): void {
  const { subject, linkTo } = MAILS[purpose];
  grants.set(token, { purpose, customer });
  mails.push({ to: customer.email, subject, link: STUDIO_URL + linkTo(token, customer.email), token });
}

/** Whom the token is for. The caller deletes it from the grants once all else is in order: a mistake must not use it up. */
export function readGrant({ grants }: Studio, purpose: Grant['purpose'], token: unknown): RegisterTokenInfo {
  const grant = grants.get(String(token));
  if (grant?.purpose !== purpose) throw new Refusal(400, 'This link has been used already. Please ask for a new one.');
  return grant.customer;
}
