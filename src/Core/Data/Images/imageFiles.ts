import { files } from '../../../Platform/files';
import { isPackaged } from '../../../Platform/packaged';
import type { ImageSource } from '../../Frame/Contracts/images';
import { randomHex } from '../../Frame/Helpers/randomHex';
import { getContentType, getExtension } from '../Storage/contentType';

/** Everything else is on the device already: packaged files, and pictures that were just picked. */
export const isRemote = (source: ImageSource): source is string =>
  typeof source === 'string' && source !== '' && !isPackaged(source) && !/^(?:file|blob|data):/.test(source);

/** Where the picture of that address is to lie. */
export async function getFileURI(url: string): Promise<string> {
  const extension = getExtension(await getContentType(url));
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

/** The file's content as a data URI. */
export async function loadFile(uri: string): Promise<string> {
  const { type } = await files.info(uri);
  if (!type) throw new Error('No mime type!');
  return `data:${type};base64,${await files.readBase64(uri)}`;
}
