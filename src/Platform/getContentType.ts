import { RefusedDownload } from './refusal';

/** In milliseconds. */
const LIMIT = 15_000;

/** The content type of a remote file, without loading the file. */
export async function getContentType(url: string): Promise<string> {
  // On a line that has died no answer ever comes.
  const { ok, status, headers } = await fetch(url, { method: 'HEAD', signal: AbortSignal.timeout(LIMIT) });
  // The type would be that of the error page.
  if (!ok) throw new RefusedDownload(status);
  const type = headers.get('content-type');
  if (!type) throw new Error('No mime type!');
  return type;
}
