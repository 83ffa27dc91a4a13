import { files } from '#/Platform/Files/files';

/**
 * Where a stored file of the cache directory lies now. An update of the application moves the directory on iOS: only the
 * last part of a stored address still holds.
 */
export const inCacheDirectory = (uri: string): string => files.cacheDirectory + uri.slice(uri.lastIndexOf('/') + 1);
