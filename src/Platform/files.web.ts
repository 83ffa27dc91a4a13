import { StreamTransfer } from './streamTransfer';
import type { Files } from './types';

interface StoredFile {
  uri: string;
  blob: Blob;
  /** Milliseconds. */
  modified: number;
}

/**
 * The "blob:" address of each stored file that was shown, and the files that were not: to make an address takes the
 * browser a while. It dies with the page, so it is never stored itself.
 */
const addresses = new Map<string, string | Blob>();

const keep = (uri: string, blob?: Blob) => {
  const old = addresses.get(uri);
  if (typeof old === 'string') URL.revokeObjectURL(old);
  if (blob) addresses.set(uri, blob);
  else addresses.delete(uri);
};

const displayUri = (uri: string): string => {
  let address = addresses.get(uri) ?? uri;
  if (typeof address !== 'string') addresses.set(uri, (address = URL.createObjectURL(address)));
  return address;
};

let database: Promise<IDBDatabase> | undefined;

const openDatabase = () =>
  (database ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('files', 1);
    request.addEventListener('upgradeneeded', () => request.result.createObjectStore('files', { keyPath: 'uri' }));
    request.addEventListener('success', () => {
      // Browsers close it by themselves: when its data is cleared, or in a page that was long in the background.
      request.result.addEventListener('close', forgetDatabase);
      resolve(request.result);
    });
    request.addEventListener('error', () => {
      forgetDatabase();
      reject(request.error!);
    });
  }));

const forgetDatabase = () => {
  database = undefined;
};

/** Completes when the change is safe, not when it is only asked for: the space may run out in between. */
const inStore = async <T>(mode: IDBTransactionMode, call: (store: IDBObjectStore) => IDBRequest<T>): Promise<T> => {
  const transaction = (await openDatabase()).transaction('files', mode);
  return new Promise((resolve, reject) => {
    const request = call(transaction.objectStore('files'));
    transaction.addEventListener('complete', () => resolve(request.result));
    transaction.addEventListener('abort', () => reject(transaction.error!));
  });
};

const write = async (uri: string, blob: Blob): Promise<void> => {
  await inStore('readwrite', (store) => store.put({ uri, blob, modified: Date.now() } satisfies StoredFile));
  keep(uri, blob);
};

const find = async (uri: string): Promise<StoredFile | undefined> => {
  // A picked picture has a "blob:" address.
  if (!uri.startsWith('file:')) return { uri, blob: await (await fetch(uri)).blob(), modified: Date.now() };
  const file = await inStore<StoredFile | undefined>('readonly', (store) => store.get(uri));
  // Another tab may have stored it.
  if (file && !addresses.has(uri)) keep(uri, file.blob);
  return file;
};

const read = async (uri: string): Promise<Blob> => {
  const file = await find(uri);
  if (!file) throw new Error(`There is no file ${uri}`);
  return file.blob;
};

const nameOf = (uri: string, type: string): string => {
  const name = uri.split(/[?#]/)[0]!.split('/').at(-1)!;
  return name.includes('.') ? name : `${name}.${/\/(\w+)/.exec(type)?.[1] ?? 'bin'}`;
};

const createTransfer: Files['createTransfer'] = (url, uri, onProgress) =>
  new StreamTransfer(url, (blob) => write(uri, blob), onProgress);

/** Files in the browser's database, under the "file:" addresses that phones use. */
export const files: Files = {
  async prepare() {
    const stored = await inStore<StoredFile[]>('readonly', (store) => store.getAll());
    // A start that is tried again must not take the pictures away that are shown already.
    for (const { uri, blob } of stored) if (!addresses.has(uri)) keep(uri, blob);
  },

  cacheDirectory: 'file:///cache/',

  readText: async (uri) => (await read(uri)).text(),

  async readBase64(uri) {
    const blob = await read(uri);
    return new Promise((resolve, reject) => {
      const reader = new FileReader();
      reader.addEventListener('load', () => resolve((reader.result as string).replace(/^.*,/, '')));
      reader.addEventListener('error', () => reject(reader.error!));
      reader.readAsDataURL(blob);
    });
  },

  writeText: (uri, text) => write(uri, new Blob([text], { type: 'text/plain' })),

  async info(uri) {
    const file = await find(uri);
    if (!file) return { exists: false };
    const { blob, modified } = file;
    return { exists: true, size: blob.size, modified: modified / 1000, type: blob.type || undefined };
  },

  async remove(uri) {
    await inStore('readwrite', (store) => store.delete(uri));
    keep(uri);
  },

  async download(url, uri) {
    await createTransfer(url, uri).start();
  },

  createTransfer,
  displayUri,

  async formPart(uri) {
    const blob = await read(uri);
    return new File([blob], nameOf(uri, blob.type), { type: blob.type });
  },
};
