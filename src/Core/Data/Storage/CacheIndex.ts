import type { CacheIndexEntry } from '#/Core/Frame/Contracts/storage';
import { files } from '#/Platform/Files/files';

export type StoredEntry = CacheIndexEntry & { filename: string };
type Entries = Map<string, StoredEntry>;

interface Step {
  entries: Promise<ReadonlyMap<string, StoredEntry>>;
  written: Promise<void>;
}

/**
 * The file that tells which value or download lies in which file. Each step reads it anew, since the platform may clear
 * the cache directory at any time, and begins when the step before has ended, so that no change is lost.
 */
export class CacheIndex {
  private last: Promise<void> = Promise.resolve();
  /** Everything asked for until its reading has ended shares this step: one reading, at most one writing. */
  private next: Step | undefined;
  private edits: Array<(entries: Entries) => void> = [];

  constructor(private readonly name: string) {}

  /** Never fails. Holds every change asked for before, whether or not it could be written. */
  read(): Promise<ReadonlyMap<string, StoredEntry>> {
    return (this.next ??= this.begin()).entries;
  }

  /** Changes take effect in their order. Completes when the file holds this one. */
  change(edit: (entries: Entries) => void): Promise<void> {
    this.edits.push(edit);
    return (this.next ??= this.begin()).written;
  }

  private begin(): Step {
    const entries = this.last.then(() => this.load());
    const written = entries.then(async (loaded) => {
      const { edits } = this;
      this.edits = [];
      this.next = undefined;
      for (const apply of edits) apply(loaded);
      if (edits.length > 0) await files.writeText(this.uri, JSON.stringify([...loaded.values()]));
    });
    this.last = written.catch(() => undefined);
    return { entries, written };
  }

  private get uri(): string {
    return files.cacheDirectory + this.name;
  }

  /** Whatever is wrong with the file, the cache then starts empty. */
  private async load(): Promise<Entries> {
    try {
      const list = JSON.parse(await files.readText(this.uri)) as StoredEntry[];
      return new Map(list.map((entry) => [entry.key, entry]));
    } catch {
      return new Map();
    }
  }
}
