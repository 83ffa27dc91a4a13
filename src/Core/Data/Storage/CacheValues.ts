import type { Replacer } from '#/Core/Frame/Contracts/storage';
import { randomHex } from '#/Core/Frame/Helpers/randomHex';
import { StateMap } from '#/Core/Frame/State/StateMap';
import { files } from '#/Platform/Files/files';
import type { CacheIndex, StoredEntry } from './CacheIndex';
import { Turns } from './Turns';

interface Copy {
  /** Nothing: the device forgets the key. */
  value: unknown;
  expire: number;
  replacer?: Replacer;
}

interface Waiting {
  copy: Copy;
  saved: Promise<void>;
}

/** Session ids never lie in a file: with one, another program could act as the customer. */
const memoryKeys = [StateMap.sid, StateMap.last_sid].map((key) => JSON.stringify(key));

/** The copies of the cached values on the device. */
export class CacheValues {
  private readonly turns = new Turns();
  private readonly waiting = new Map<string, Waiting>();

  constructor(private readonly index: CacheIndex) {}

  /** Null for what cannot be read, and for downloads, which have no value. */
  async read({ filename, data }: StoredEntry): Promise<unknown> {
    if (data !== undefined) return null;
    try {
      return JSON.parse(await files.readText(files.cacheDirectory + filename));
    } catch {
      return null;
    }
  }

  /**
   * Completes when the device holds this copy or a newer one: while one is being written, only the newest of those that
   * come meanwhile is kept for afterwards.
   */
  async save(key: string, copy: Copy): Promise<void> {
    if (memoryKeys.includes(key)) return;
    const waiting = this.waiting.get(key);
    if (waiting) {
      waiting.copy = copy;
      return waiting.saved;
    }
    const next: Waiting = {
      copy,
      saved: this.turns.take(key, () => {
        this.waiting.delete(key);
        return this.write(key, next.copy);
      }),
    };
    this.waiting.set(key, next);
    return next.saved;
  }

  private async write(key: string, { value, expire, replacer }: Copy): Promise<void> {
    const text = value === null ? undefined : (JSON.stringify(value, replacer) as string | undefined);
    let filename: string | undefined;
    await this.index.change((entries) => {
      filename = entries.get(key)?.filename;
      if (text === undefined) {
        entries.delete(key);
      } else {
        filename ??= `${randomHex(13)}.json`;
        entries.set(key, { key, date: expire, filename });
      }
    });
    if (filename === undefined) return;
    const uri = files.cacheDirectory + filename;
    await (text === undefined ? files.remove(uri) : files.writeText(uri, text));
  }
}
