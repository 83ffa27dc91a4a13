import type { CacheIndexEntry, DownloadOptions } from '#/Core/Frame/Contracts/storage';
import { shortHash } from '#/Core/Frame/Helpers/shortHash';
import { getExtension } from '#/Platform/Files/contentTypes';
import { files } from '#/Platform/Files/files';
import type { CacheIndex } from './CacheIndex';
import { inCacheDirectory } from './inCacheDirectory';
import { Turns } from './Turns';

/** Keys hold names that the server sends: no "/" or ".." among them may lead out of the directory. */
function fileName(key: string): string {
  const safe = key.replace(/[^\w-]/g, '_');
  return `cds_file_${safe === key ? key : `${safe}_${shortHash(key)}`}`;
}

/** Remote files in the cache directory, one for each key. */
export class CacheDownloads {
  private readonly turns = new Turns();

  constructor(private readonly index: CacheIndex) {}

  /** Downloads of one key run one after the other: the second finds the file that the first has stored. */
  download(key: string, url: string, options?: DownloadOptions): Promise<CacheIndexEntry> {
    return this.turns.take(key, async () => {
      const filename = (await this.find(key, url)) ?? (await this.fetch(key, url, options));
      const entry = { key, date: Date.now(), filename, data: url };
      await this.index.change((entries) => void entries.set(key, entry));
      return entry;
    });
  }

  private async find(key: string, url: string): Promise<string | undefined> {
    const entry = (await this.index.read()).get(key);
    if (entry?.data !== url) return undefined;
    const uri = inCacheDirectory(entry.filename);
    return (await files.info(uri)).exists ? uri : undefined;
  }

  private fetch(key: string, url: string, options?: DownloadOptions): Promise<string> {
    return files.download(url, (type) => {
      const extension = getExtension(options?.overwrite?.find((entry) => entry.key === type)?.value ?? type);
      if (!extension) throw new Error('Invalid mime type!');
      return `${files.cacheDirectory}${fileName(key)}.${extension}`;
    });
  }
}
