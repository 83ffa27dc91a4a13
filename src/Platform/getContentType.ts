import { RefusedDownload } from './refusal';

/** The content type of a remote file, without loading the file. */
export async function getContentType(url: string): Promise<string> {
  const { ok, status, headers } = await fetch(url, { method: 'HEAD' });
  // The type would be that of the error page.
  if (!ok) throw new RefusedDownload(status);
  const type = headers.get('content-type');
  if (!type) throw new Error('No mime type!');
  return type;
}
