import { type Answer, exchange, type ExchangeOptions } from './exchange';
import { isConnectionLost } from './failures';
import type { ServerRequest } from './requestRecord';

/** In milliseconds. A start that takes longer asks anew. */
const LIFETIME = 60_000;

const answers = new Map<string, { asked: number; answer: Promise<Answer> }>();

/** The headers tell the session, the region and the language as well. */
const keyOf = ({ method, url, headers }: ServerRequest): string => JSON.stringify([method, url, headers]);

/** Whether the application has asked for something that was not asked early: it is ahead then, and sends the rest itself. */
let isOver = false;

/** Sends a request that the application will soon send itself, unless that is too late. */
export function askEarly(request: ServerRequest): Promise<Answer> | undefined {
  if (isOver) return undefined;
  const answer = exchange(request);
  answers.set(keyOf(request), { asked: Date.now(), answer });
  return answer;
}

/** The early answer to the very same request, once, else an answer of its own. */
export async function takeOverOrExchange(request: ServerRequest, options?: ExchangeOptions): Promise<Answer> {
  const key = keyOf(request);
  const early = answers.get(key);
  answers.delete(key);
  isOver ||= !early && request.method === 'GET';
  if (!early || Date.now() - early.asked > LIFETIME) return exchange(request, options);
  const answer = await early.answer;
  // A connection may be back by now. A server that refuses has answered: a busy one is not asked twice.
  return isConnectionLost(answer) ? exchange(request, options) : answer;
}

/** Ends the answers to a session with it, also those that the application did not ask for. */
export const forgetEarlyAnswers = (): void => answers.clear();
