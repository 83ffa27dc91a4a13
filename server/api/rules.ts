import { setTimeout as wait } from 'node:timers/promises';
import type { APIErrorEntry } from '#/Core/Frame/Contracts/server';
import type { Studio } from '../studio';
import { matchPath } from './paths';
import { Interruption, Refusal } from './refusal';

/** What a test has ordered for the next requests that fit. */
export interface Rule {
  method?: string;
  /** As in a table of paths, or an address that begins with a slash. `*` stands for any one part. */
  path: string;
  /** How many requests are left. */
  times: number;
  /** Milliseconds. */
  delay?: number;
  error?: APIErrorEntry;
  /** This HTTP status, and nothing else. */
  status?: number;
  /** In place of the whole record. */
  answer?: object;
  /** Cut the connection before or after the request is carried out. */
  drop?: 'before' | 'after';
}

/** Does the work, unless a test has ordered otherwise for this request. */
export async function underRules<T>(studio: Studio, method: string, path: string, work: () => Promise<T>): Promise<T> {
  const rule = studio.rules.find(
    (one) => one.times > 0 && (!one.method || one.method === method) && matchPath(one.path, path),
  );
  if (!rule) return work();

  rule.times -= 1;
  if (rule.delay) await wait(rule.delay);
  if (rule.drop === 'after') await Promise.allSettled([work()]);
  if (rule.drop) throw new Interruption();
  if (rule.status) throw new Interruption(rule.status);
  if (rule.error) throw new Refusal(rule.error.code, rule.error.message);
  return (rule.answer as T | undefined) ?? work();
}
