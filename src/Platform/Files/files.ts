import { type DownloadTask, File, Paths } from 'expo-file-system';
import { getTypeByEnding } from './contentTypes';
import { getRemoteType } from './getRemoteType';
import { RefusedDownload, withStatus } from './refusal';
import { toLegalAddress } from './toLegalAddress';
import type { Files, Transfer } from './types';
import { watchSilence } from './watchSilence';

type Progress = (written: number, total: number) => void;

/**
 * Loads into a file beside the wanted one and moves it there in the end. So a file at the wanted place is always whole,
 * even after the application was killed during a download, and a refused answer leaves the older file as it was.
 */
class PhoneTransfer implements Transfer {
  private readonly part: File;
  private task?: DownloadTask;
  private giveUp?: () => void;
  private watch?: ReturnType<typeof watchSilence>;

  /**
   * An iPhone's "background" session goes on while the application is away, but waits for a dead line for ever. The
   * "foreground" one gives up after a minute, as Android does.
   */
  constructor(
    private readonly url: string,
    private readonly uri: string,
    private readonly sessionType: 'background' | 'foreground',
    private readonly onProgress?: Progress,
  ) {
    this.part = new File(`${uri}.part`);
  }

  async start(): Promise<boolean> {
    // Android measures the part to find out where to go on: an older one would end up inside the new file.
    this.removePart();
    this.task = File.createDownloadTask(toLegalAddress(this.url), this.part, {
      sessionType: this.sessionType,
      onProgress: (progress) => {
        this.watch?.heard();
        this.onProgress?.(progress.bytesWritten, progress.totalBytes);
      },
    });
    return this.finish(this.task, this.task.downloadAsync());
  }

  async resume(): Promise<boolean> {
    const { task } = this;
    // Paused before the first data came: there is nothing to go on from.
    if (task?.state !== 'paused' || !task.savable().resumeData) return this.start();
    return this.finish(task, task.resumeAsync());
  }

  async pause(): Promise<void> {
    // A failure meanwhile is reported by `start` or `resume`.
    if (this.task?.state === 'active') await this.task.pauseAsync().catch(() => undefined);
  }

  async cancel(): Promise<void> {
    this.task?.cancel();
    this.giveUp?.();
    this.removePart();
  }

  private async finish(task: DownloadTask, operation: Promise<File | null>): Promise<boolean> {
    const givenUp = new Promise<null>((resolve, reject) => {
      // Cancelled between two reads, Android never answers at all.
      this.giveUp = () => resolve(null);
      if (this.sessionType === 'background')
        this.watch = watchSilence(() => reject(new Error('The server sends nothing any more')));
    });
    const { watch } = this;
    try {
      const file = await Promise.race([operation, givenUp]);
      await file?.move(new File(this.uri), { overwrite: true });
      return file !== null;
    } catch (error) {
      if (task.state === 'cancelled') return false;
      task.cancel();
      this.removePart();
      throw withStatus(error);
    } finally {
      watch?.end();
    }
  }

  private removePart(): void {
    if (this.part.exists) this.part.delete();
  }
}

export const files: Files = {
  prepare: async () => {},

  get cacheDirectory() {
    return Paths.cache.uri.replace(/\/?$/, '/');
  },

  readText: (uri) => new File(uri).text(),

  async toMemory(uri) {
    const file = new File(uri);
    if (!file.type) throw new Error('No mime type!');
    return `data:${file.type};base64,${await file.base64()}`;
  },

  async writeText(uri, text) {
    // The native half writes in its own time: who reads meanwhile, or after a crash, still finds the former text whole.
    const part = new File(`${uri}.part`);
    part.create({ intermediates: true, overwrite: true });
    await part.write(text);
    await part.move(new File(uri), { overwrite: true });
  },

  async info(uri) {
    const file = new File(uri);
    const { exists, size, modificationTime } = file.info();
    if (!exists) return { exists };
    return { exists, size, modified: modificationTime && modificationTime / 1000, type: file.type || undefined };
  },

  async remove(uri) {
    const file = new File(uri);
    if (file.exists) file.delete();
  },

  getRemoteType,

  async download(url, toUri) {
    const { type } = await getRemoteType(url).catch((refusal: unknown) => {
      // Some servers give the file and refuse all questions about it, as those do whose addresses are signed.
      const byEnding = getTypeByEnding(url);
      if (!(refusal instanceof RefusedDownload && byEnding)) throw refusal;
      return { type: byEnding };
    });
    if (!type) throw new Error('No mime type!');
    const uri = toUri(type);
    await new PhoneTransfer(url, uri, 'foreground').start();
    return uri;
  },

  // What can't be downloaded can't be drawn either.
  loadDrawable: async () => undefined,
  createTransfer: (url, uri, onProgress) => new PhoneTransfer(url, uri, 'background', onProgress),
  // What is not stored yet is drawn and played from the server.
  displayUri: toLegalAddress,
  formPart: async (uri) => new File(uri),
};
