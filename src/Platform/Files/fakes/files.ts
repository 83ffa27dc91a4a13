import { getRemoteType } from '../getRemoteType';
import type { FileInfo, Files, Transfer } from '../types';

type Downloader = (url: string) => string | Promise<string>;

const noServer: Downloader = (url) => {
  throw Object.assign(new Error(`No test file for ${url}`), { status: 404 });
};

interface FakeFile {
  text: string;
  modified: number;
  type?: string;
}

/** Files in memory. `contents` can be read and written at once; `downloader` answers what a server would. */
class FakeFiles implements Files {
  readonly contents = new Map<string, FakeFile>();
  readonly cacheDirectory = 'file:///cache/';
  downloader = noServer;

  /** Puts a file there; `modified` is in seconds. */
  put(uri: string, text: string, rest: Partial<FakeFile> = {}): void {
    this.contents.set(uri, { text, modified: Date.now() / 1000, ...rest });
  }

  async prepare(): Promise<void> {}

  async readText(uri: string): Promise<string> {
    const file = this.contents.get(uri);
    if (!file) throw new Error(`No such file: ${uri}`);
    return file.text;
  }

  async toMemory(uri: string): Promise<string> {
    const type = this.contents.get(uri)?.type;
    if (!type) throw new Error('No mime type!');
    return `data:${type};base64,${Buffer.from(await this.readText(uri)).toString('base64')}`;
  }

  async writeText(uri: string, text: string): Promise<void> {
    this.put(uri, text);
  }

  async info(uri: string): Promise<FileInfo> {
    const file = this.contents.get(uri);
    if (!file) return { exists: false };
    return { exists: true, size: Buffer.byteLength(file.text), modified: file.modified, type: file.type };
  }

  async remove(uri: string): Promise<void> {
    this.contents.delete(uri);
  }

  getRemoteType = getRemoteType;

  async download(url: string, toUri: (type: string) => string): Promise<string> {
    const { type } = await getRemoteType(url);
    if (!type) throw new Error('No mime type!');
    const uri = toUri(type);
    this.put(uri, await this.downloader(url));
    return uri;
  }

  async loadDrawable(): Promise<string | undefined> {
    return undefined;
  }

  createTransfer(url: string, uri: string, onProgress?: (written: number, total: number) => void): Transfer {
    let stop = () => {};
    const start = async () => {
      // Only the newest run may store its file.
      stop();
      const stopped = new Promise<null>((resolve) => (stop = () => resolve(null)));
      const text = await Promise.race([this.downloader(url), stopped]);
      if (text === null) return false;
      this.put(uri, text);
      onProgress?.(text.length, text.length);
      return true;
    };
    const end = async () => stop();
    return { start, resume: start, pause: end, cancel: end };
  }

  displayUri(uri: string): string {
    return uri;
  }

  async formPart(uri: string): Promise<Blob> {
    return new Blob([await this.readText(uri)], { type: this.contents.get(uri)?.type });
  }

  reset(): void {
    this.contents.clear();
    this.downloader = noServer;
  }
}

export const files = new FakeFiles();
