import { isOnline } from '#/Core/Frame/Helpers/isOnline';
import { getTypeByEnding } from '#/Platform/Files/contentTypes';
import { files } from '#/Platform/Files/files';
import type { DownloadRequest } from './types';

const GONE = [404, 410];

const isPlayable = (type: string | undefined): boolean => /audio|video|mpegurl/i.test(type ?? '');

/**
 * The content type of a recording's file. Stores of files often call everything "application/octet-stream", or refuse
 * the question and give the file all the same.
 */
export async function askForType({ url, mime_type }: DownloadRequest): Promise<string | undefined> {
  const told = await files.getRemoteType(url).then(
    ({ type }) => type,
    async (error: { status?: number }) => {
      // Browsers hide the refusal of another server: it looks like a broken connection.
      const isMissing = error.status ? GONE.includes(error.status) : !(await isOnline());
      if (isMissing) throw error;
      return undefined;
    },
  );
  // Networks that want a sign-in first answer with their own page, and so do some servers for a file that is gone.
  if (told?.startsWith('text/html')) return undefined;
  return [told, getTypeByEnding(url), mime_type].find(isPlayable) ?? told;
}
