import { RefusedDownload } from './refusal';
import { toLegalAddress } from './toLegalAddress';
import type { RemoteType } from './types';

/** In milliseconds. */
const LIMIT = 15_000;

export async function getRemoteType(url: string): Promise<RemoteType> {
  // On a line that has died no answer ever comes.
  const answer = await fetch(toLegalAddress(url), { method: 'HEAD', signal: AbortSignal.timeout(LIMIT) });
  // The type would be that of the error page.
  if (!answer.ok) throw new RefusedDownload(answer.status);
  return { type: answer.headers.get('content-type') || undefined, url: answer.url || url };
}
