import type { APIFailure, APIResponse } from '#/Core/Frame/Contracts/server';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { createError, toFailure } from './failures';
import type { ServerRequest } from './requestRecord';
import { TIME_LIMIT, withinTime } from './withinTime';

export type Answer = APIResponse | APIFailure;

export interface ExchangeOptions {
  /** In place of the JSON body. The platform writes its content type, with the boundary that only it knows. */
  form?: Promise<FormData>;
  timeLimit?: number;
}

let underWay = 0;

/** Whether the server has still to answer something. */
export const isServerAsked = (): boolean => underWay > 0;

/** Sends the request and gives the server's record, or the one of a failure made here. Never fails itself. */
export async function exchange(
  { method, url, headers, body, keepsNulls }: ServerRequest,
  { form, timeLimit = TIME_LIMIT }: ExchangeOptions = {},
): Promise<Answer> {
  const controller = new AbortController();
  const send = async (): Promise<Answer> => {
    const content =
      body === undefined
        ? { headers, body: await form }
        : { headers: { ...headers, 'Content-Type': 'application/json' }, body: JSON.stringify(body) };
    return readAnswer(await fetch(url, { method, signal: controller.signal, ...content }), keepsNulls);
  };
  underWay++;
  try {
    return await withinTime(timeLimit, controller, send());
  } catch (error) {
    return toFailure(error);
  } finally {
    underWay--;
  }
}

/** The record counts, whatever the status: the server refuses with 200 as well. */
async function readAnswer(response: Response, keepsNulls: ServerRequest['keepsNulls']): Promise<Answer> {
  const text = await response.text();
  if (response.ok && text === '') return {}; // done, nothing to say
  const value = parse(text, keepsNulls);
  const answer = readRecord(value);
  if (!response.ok) return isRecord(value) && isFailure(answer) ? answer : createError(response.status);
  // Cut off, or the page of a network that wants a sign-in first: the connection is at fault.
  if (value === undefined) throw new Error('The answer is no JSON');
  return answer;
}

/** Texts of forms that may be digits alone, and then come as numbers from some servers. */
const TEXTS = ['postcode', 'address_line_one', 'address_line_two'];

/** Lists whose entries are known by their place alone. */
const PLACED = ['responses', 'placeholders'];

const isNumber = (name: string): boolean => /^\d+$/.test(name);

const leaveOutNulls = (list: unknown[]): unknown[] => list.filter((entry) => entry !== null);

/**
 * For `JSON.parse`. Many servers write null for a text or a list that they don't have, and what has a default where it is absent
 * would have none. The names stay, so that a record laid over a former one takes out what is gone. A list has no nulls, also
 * one that PHP has filtered: that comes as a record with numbers for names.
 */
const withoutNulls =
  (kept: ServerRequest['keepsNulls']) =>
  (name: string, value: unknown): unknown => {
    if (typeof value === 'number') return TEXTS.includes(name) ? String(value) : value;
    if (kept === 'in lists' || PLACED.includes(name)) return value;
    if (Array.isArray(value)) return leaveOutNulls(value);
    if (kept || !isRecord(value)) return value;
    const names = Object.keys(value);
    if (names.length && names.every(isNumber)) return leaveOutNulls(Object.values(value));
    for (const key of names) value[key] ??= undefined;
    return value;
  };

function parse(text: string, keepsNulls: ServerRequest['keepsNulls']): unknown {
  try {
    return JSON.parse(text, withoutNulls(keepsNulls));
  } catch {
    return undefined;
  }
}

/**
 * Whatever the server sent becomes an answer that can be read without a look at its form. Some servers name every part of each
 * record, and write null for those that say nothing: a success would have an `error`, by which callers tell a failure.
 */
export function readRecord(value: unknown): Answer {
  if (!isRecord(value)) return createError(-1);
  const { error, ...answer } = value;
  if (!error) return answer;
  // Refused without a word. A code of its own: -1 would stand for a server that is down.
  return { ...answer, error: Array.isArray(error) && error.length > 0 ? error : createError(0).error };
}

export const isFailure = (answer: Answer): answer is APIFailure => 'error' in answer;
