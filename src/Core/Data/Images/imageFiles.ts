import type { ImageSource } from '#/Core/Frame/Contracts/images';
import { randomHex } from '#/Core/Frame/Helpers/randomHex';
import { getExtension } from '#/Platform/Files/contentTypes';
import { files } from '#/Platform/Files/files';
import { isPackaged } from '#/Platform/Files/packaged';

/** Everything else is on the device already: packaged files, and pictures that were just picked. */
export const isRemote = (source: ImageSource): source is string =>
  typeof source === 'string' && source !== '' && !isPackaged(source) && !/^(?:file|blob|data):/.test(source);

/** Where a picture of that content type is to lie. */
export function getFileURI(type: string): string {
  const extension = getExtension(type);
  // A network that wants a sign-in first answers every address with its own page.
  if (!extension || extension === 'html') throw new Error('Invalid mime type!');
  return `${files.cacheDirectory}cached-image-${randomHex(13)}.${extension}`;
}

/** Whether the file is there and not older than that, in seconds since 1970. An older one is deleted. */
export async function isUsable(uri: string, oldest: number): Promise<boolean> {
  try {
    // Not every platform tells the time: such a file stays.
    const { exists, modified = oldest } = await files.info(uri);
    if (exists && modified < oldest) await files.remove(uri);
    return exists && modified >= oldest;
  } catch {
    return false;
  }
}
