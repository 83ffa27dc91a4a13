import { type Answer, exchange, isFailure } from './exchange';
import type { ServerRequest } from './requestRecord';

/** In milliseconds. A start that takes longer asks anew. */
const LIFETIME = 60_000;

const answers = new Map<string, { asked: number; answer: Promise<Answer> }>();

/** The headers tell the session, the region and the language as well. */
const keyOf = ({ method, url, headers }: ServerRequest): string => JSON.stringify([method, url, headers]);

/** Sends a request that the application will soon send itself. */
export function askEarly(request: ServerRequest): Promise<Answer> {
  const answer = exchange(request);
  answers.set(keyOf(request), { asked: Date.now(), answer });
  return answer;
}

/** The answer to the very same request, once. After a failure there is none: the server may have recovered since. */
export async function takeEarlyAnswer(request: ServerRequest): Promise<Answer | undefined> {
  const key = keyOf(request);
  const early = answers.get(key);
  if (!early) return undefined;
  answers.delete(key);
  const answer = await early.answer;
  return isFailure(answer) || Date.now() - early.asked > LIFETIME ? undefined : answer;
}

/** With the session end the answers to it, also those that the application did not ask for. */
export const forgetEarlyAnswers = (): void => answers.clear();
