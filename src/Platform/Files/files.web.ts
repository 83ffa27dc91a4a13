import { getTypeByEnding } from './contentTypes';
import { getRemoteType } from './getRemoteType';
import { RefusedDownload } from './refusal';
import { StreamTransfer } from './streamTransfer';
import { toLegalAddress } from './toLegalAddress';
import type { Files } from './types';

interface StoredFile {
  uri: string;
  /** Texts as they are: the browser takes a while to make a blob of one. */
  content: Blob | string;
  /** Milliseconds. */
  modified: number;
}

/** What this page has read or written. The browser keeps large blobs on the disk by itself. */
const known = new Map<string, StoredFile>();

/** What the next transaction stores, by address. One for each small file would hold the start up. */
const unsaved = new Map<string, StoredFile>();

/** The "blob:" address of each file that was shown. It dies with the page, so it is never stored itself. */
const addresses = new Map<string, string>();

const forget = (uri: string): void => {
  URL.revokeObjectURL(addresses.get(uri) ?? '');
  addresses.delete(uri);
  known.delete(uri);
  unsaved.delete(uri);
};

const toBlob = ({ content }: StoredFile): Blob =>
  typeof content === 'string' ? new Blob([content], { type: 'text/plain' }) : content;

const displayUri = (uri: string): string => {
  const file = known.get(uri);
  if (!file) return uri;
  const address = addresses.get(uri) ?? URL.createObjectURL(toBlob(file));
  addresses.set(uri, address);
  return address;
};

let tabs: BroadcastChannel | undefined;

/** Tabs tell each other what they have written: an older text held here would later take the place of the newer one. */
const openTabs = (): BroadcastChannel => {
  const channel = new BroadcastChannel('files');
  channel.addEventListener('message', ({ data: uri }: MessageEvent<string>) => {
    // Pictures stay: they may be on the screen.
    if (typeof known.get(uri)?.content === 'string' && !unsaved.has(uri)) known.delete(uri);
  });
  return channel;
};

let database: Promise<IDBDatabase> | undefined;

const openDatabase = () =>
  (database ??= new Promise<IDBDatabase>((resolve, reject) => {
    tabs ??= openTabs();
    const request = indexedDB.open('files', 2);
    request.addEventListener('upgradeneeded', ({ oldVersion }) => {
      if (oldVersion) request.result.deleteObjectStore('files');
      request.result.createObjectStore('files', { keyPath: 'uri' });
    });
    request.addEventListener('success', () => {
      // Browsers close it by themselves: when its data is cleared, or in a page that was long in the background.
      request.result.addEventListener('close', forgetDatabase);
      // A newer version of the application, in another tab, waits for this.
      request.result.addEventListener('versionchange', () => {
        request.result.close();
        forgetDatabase();
      });
      resolve(request.result);
    });
    const fail = (error: Error) => {
      forgetDatabase();
      reject(error);
    };
    request.addEventListener('error', () => fail(request.error!));
    request.addEventListener('blocked', () => fail(new Error('An older version in another tab holds the files')));
  }));

const forgetDatabase = () => {
  database = undefined;
};

/** Completes when the change is safe, not when it is only asked for: the space may run out in between. */
const inStore = async <T>(
  mode: IDBTransactionMode,
  call: (store: IDBObjectStore) => IDBRequest<T> | void,
): Promise<T> => {
  const transaction = (await openDatabase()).transaction('files', mode);
  return new Promise((resolve, reject) => {
    const request = call(transaction.objectStore('files'));
    // Otherwise the browser drops the change when the page goes before the answers have come.
    transaction.commit();
    transaction.addEventListener('complete', () => {
      // After `commit` Safari completes even what it has refused, such as blobs in a private window.
      if (request?.error) reject(request.error);
      else resolve(request?.result as T);
    });
    // After `commit` Firefox and Safari tell the cause with the request alone.
    transaction.addEventListener('abort', () => reject(request?.error ?? transaction.error!));
  });
};

/** Keeps the file in the page's memory, from where it is read from now on, stored or not. */
const hold = (file: StoredFile): void => {
  forget(file.uri);
  known.set(file.uri, file);
};

/** In milliseconds. */
const WRITE_DELAY = 100;

let saving: ReturnType<typeof setTimeout> | undefined;

const saveNow = (): void => {
  clearTimeout(saving);
  saving = undefined;
  removeEventListener('pagehide', saveNow);
  // Safari refuses blobs in a private window. A transaction that stores a text, too, would never end there, and all others
  // wait for it, those of the next start as well.
  for (const kind of new Set([...unsaved.values()].map(({ content }) => typeof content))) {
    const put = (store: IDBObjectStore): void => {
      for (const file of unsaved.values()) {
        if (typeof file.content !== kind) continue;
        store.put(file);
        tabs?.postMessage(file.uri);
        unsaved.delete(file.uri);
      }
    };
    // What the browser does not want to keep is there for as long as the page.
    inStore('readwrite', put).catch(console.warn);
  }
};

const saveSoon = (file: StoredFile): void => {
  hold(file);
  unsaved.set(file.uri, file);
  if (saving) return;
  saving = setTimeout(saveNow, WRITE_DELAY);
  addEventListener('pagehide', saveNow);
};

const find = async (uri: string): Promise<StoredFile | undefined> => {
  // A picked picture has a "blob:" address.
  if (!uri.startsWith('file:')) return { uri, content: await (await fetch(uri)).blob(), modified: Date.now() };
  if (!known.has(uri)) {
    // Another tab may have stored it.
    const stored = await inStore<StoredFile | undefined>('readonly', (store) => store.get(uri));
    // What was written here meanwhile is newer.
    if (stored && !known.has(uri)) known.set(uri, stored);
  }
  return known.get(uri);
};

const read = async (uri: string): Promise<StoredFile> => {
  const file = await find(uri);
  if (!file) throw new Error(`There is no file ${uri}`);
  return file;
};

const nameOf = (uri: string, type: string): string => {
  const name = uri.split(/[?#]/)[0]!.split('/').at(-1)!;
  return name.includes('.') ? name : `${name}.${/\/(\w+)/.exec(type)?.[1] ?? 'bin'}`;
};

/** Not every browser plays what is said to be just some bytes. */
const withType = (content: Blob, uri: string): Blob =>
  /^(?:audio|video|image)\//.test(content.type) ? content : content.slice(0, content.size, getTypeByEnding(uri));

/** Files in the browser's database, under the "file:" addresses that phones use. */
export const files: Files = {
  async prepare() {
    const stored = await inStore<StoredFile[]>('readonly', (store) => store.getAll());
    // A start that is tried again must not take the pictures away that are shown already.
    for (const file of stored) if (!known.has(file.uri)) known.set(file.uri, file);
  },

  cacheDirectory: 'file:///cache/',

  async readText(uri) {
    const { content } = await read(uri);
    return typeof content === 'string' ? content : content.text();
  },

  async toMemory(uri) {
    // Held already: `displayUri` gives its address when it is drawn.
    return (await read(uri)).uri;
  },

  async writeText(uri, text) {
    saveSoon({ uri, content: text, modified: Date.now() });
  },

  async info(uri) {
    const file = await find(uri);
    if (!file) return { exists: false };
    const { size, type } = toBlob(file);
    return { exists: true, size, modified: file.modified / 1000, type: type || undefined };
  },

  async remove(uri) {
    forget(uri);
    await inStore('readwrite', (store) => store.delete(uri));
  },

  getRemoteType,

  async download(url, toUri) {
    const answer = await fetch(toLegalAddress(url));
    if (!answer.ok) throw new RefusedDownload(answer.status);
    const blob = await answer.blob();
    if (!blob.type) throw new Error('No mime type!');
    const uri = toUri(blob.type);
    saveSoon({ uri, content: blob, modified: Date.now() });
    return uri;
  },

  async loadDrawable(url) {
    const address = toLegalAddress(url);
    const isLoaded = await new Promise<boolean>((resolve) => {
      const picture = new Image();
      picture.addEventListener('load', () => resolve(true));
      picture.addEventListener('error', () => resolve(false));
      picture.src = address;
    });
    return isLoaded ? address : undefined;
  },

  createTransfer(url, uri, onProgress) {
    // Complete when it is safe: the space may run out.
    const save = async (content: Blob) => {
      const file = { uri, content: withType(content, uri), modified: Date.now() };
      await inStore('readwrite', (store) => store.put(file));
      hold(file);
    };
    // All tabs of a browser want the same downloads. One of them loads the file, and the others wait for it.
    const takeTurn = (load: () => Promise<boolean>, signal: AbortSignal) => {
      const asked = Date.now() / 1000;
      const loadUnlessStored = async () => ((await files.info(uri)).modified ?? 0) >= asked || load();
      // Pages without https have no locks.
      return isSecureContext ? navigator.locks.request(uri, { signal }, loadUnlessStored) : load();
    };
    return new StreamTransfer(url, save, onProgress, takeTurn);
  },

  displayUri,

  async formPart(uri) {
    const blob = toBlob(await read(uri));
    return new File([blob], nameOf(uri, blob.type), { type: blob.type });
  },
};
