import { maskSecrets } from '#/Core/Data/Server/maskSecrets';
import { APPLICATION_TOKEN, type Studio } from '../studio';
import { inLanguageOf } from './language';
import { type Answer, type APICall, findHandler, type Paths } from './paths';
import { asFailure, Refusal } from './refusal';
import { underRules } from './rules';

const NAMESPACES = ['client', 'unit', 'frontdesk'];

/** What tests read back. */
export interface LoggedRequest extends APICall {
  /** Counts from 1, in the order of arrival. */
  n: number;
  /** Milliseconds since 1970. */
  time: number;
  user_id?: number;
  /** Came within a batch. */
  batch: boolean;
  /** Absent while it is under way, and when the request was interrupted. */
  answer?: Answer;
}

/** The way of every request, whether it came by itself, in the older form or in a batch. */
export async function carryOut(studio: Studio, paths: Paths, request: APICall, batch = false): Promise<Answer> {
  const userId = studio.sessions.get(request.headers.authorization ?? '');
  const entry = logRequest(studio, { ...request, user_id: userId, batch });
  const answer = async () => {
    checkSender(request);
    const { handler, id } = findHandler(paths, request.method, request.path);
    return handler({ ...request, studio, id, user: studio.records.user.find((user) => user.id === userId) });
  };
  try {
    const answered = await underRules(studio, request.method, request.path, answer).catch(asFailure);
    entry.answer = inLanguageOf(request, answered);
    return entry.answer;
  } finally {
    studio.log(`${request.method} ${maskSecrets(request.path)} ${codeOf(entry.answer)}`);
  }
}

export function logRequest(studio: Studio, request: Omit<LoggedRequest, 'n' | 'time'>): LoggedRequest {
  const entry = { n: studio.requests.length + 1, time: studio.clock.now(), ...request };
  studio.requests.push(entry);
  return entry;
}

function checkSender({ headers, namespace, path }: APICall): void {
  if (headers['x-client-token'] !== APPLICATION_TOKEN) throw new Refusal(403, 'The studio does not know this app.');
  if (!NAMESPACES.includes(namespace) && !(namespace === 'shared' && path === 'application_feedback')) {
    throw new Refusal(404, 'The studio does not know this address.');
  }
}

function codeOf(answer: Answer | undefined): number | string {
  if (!answer) return 'interrupted';
  return 'error' in answer ? (answer.error[0]?.code ?? '') : 200;
}
