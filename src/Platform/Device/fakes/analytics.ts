import type { Analytics } from '../types';

interface Report {
  kind: 'event' | 'screen';
  name: string;
  params?: Record<string, unknown>;
}

/** What was reported, oldest first. */
export const reported: Report[] = [];

export const analytics: Analytics = {
  logEvent: async (name, params) => void reported.push({ kind: 'event', name, params }),
  logScreen: async (name, params) => void reported.push({ kind: 'screen', name, params }),
};

export const reset = (): void => void (reported.length = 0);
