import { appState } from '../Device/fakes/appState';
import { files } from './files';

interface Call {
  name: 'download' | 'resume';
  answer(file: object | null): void;
  refuse(error: Error): void;
}

const mockDisk = new Map<string, string>();
const mockCalls: Call[] = [];
let mockProgress: (progress: object) => void;
let mockUrl: string;

jest.mock('../Device/appState', () => jest.requireActual<object>('../Device/fakes/appState'));

/** The phone's file system as far as a download needs it; each native call waits for the test to answer it. */
jest.mock('expo-file-system', () => {
  class File {
    constructor(readonly uri: string) {}

    get exists() {
      return mockDisk.has(this.uri);
    }

    delete() {
      mockDisk.delete(this.uri);
    }

    async move(to: File) {
      mockDisk.set(to.uri, mockDisk.get(this.uri)!);
      this.delete();
    }

    static createDownloadTask = (url: string, _to: File, { onProgress }: { onProgress: typeof mockProgress }) => {
      mockProgress = onProgress;
      mockUrl = url;
      return new DownloadTask();
    };
  }

  class DownloadTask {
    state = 'idle';
    resumeData?: string;

    call(name: Call['name']) {
      this.state = 'active';
      return new Promise((answer, refuse) => mockCalls.push({ name, answer, refuse }));
    }

    downloadAsync = () => this.call('download');
    resumeAsync = () => this.call('resume');
    savable = () => ({ resumeData: this.resumeData });

    async pauseAsync() {
      this.state = 'paused';
      mockCalls.at(-1)!.answer(null);
    }

    cancel() {
      this.state = 'cancelled';
    }
  }

  return { File, Paths: {} };
});

const uri = 'file:///cache/song.mp3';
const part = `${uri}.part`;

beforeEach(() => {
  mockDisk.clear();
  mockCalls.length = 0;
});

/** What the native side does when all data is there. */
const complete = async () => {
  const { File } = jest.requireMock<{ File: new (uri: string) => object }>('expo-file-system');
  mockDisk.set(part, 'new');
  mockCalls.at(-1)!.answer(new File(part));
};

test('a file appears only when it is whole, in place of the older one', async () => {
  mockDisk.set(uri, 'old').set(part, 'left by a killed application');
  const download = files.createTransfer('https://server/song.mp3', uri).start();
  expect([...mockDisk]).toEqual([[uri, 'old']]);
  await complete();
  await download;
  expect([...mockDisk]).toEqual([[uri, 'new']]);
});

test('a refused file rejects with its status and leaves the older one', async () => {
  mockDisk.set(uri, 'old');
  const download = files.createTransfer('https://server/song.mp3', uri).start();
  mockDisk.set(part, 'half');
  mockCalls[0]!.refuse(new Error('Unable to download a file: server returned HTTP 404'));
  await expect(download).rejects.toMatchObject({ status: 404 });
  expect([...mockDisk]).toEqual([[uri, 'old']]);
});

test('a picture is loaded whose address is not legal, and whose server refuses questions', async () => {
  const fetch = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(null, { status: 403 }));
  const download = files.download('https://server/50% off.jpeg?key=a|b', (type) => `file:///cache/${type}`);
  await new Promise(setImmediate);
  await complete();
  expect(await download).toBe('file:///cache/image/jpeg');
  expect([fetch.mock.calls[0]![0], mockUrl]).toEqual(Array(2).fill('https://server/50%25%20off.jpeg?key=a%7Cb'));
});

test('a transfer that was paused before any data came begins again', async () => {
  const transfer = files.createTransfer('https://server/song.mp3', uri);
  const first = transfer.start();
  await transfer.pause();
  expect(await first).toBe(false);
  const second = transfer.resume();
  await complete();
  expect(await second).toBe(true);
  expect(mockCalls.map(({ name }) => name)).toEqual(['download', 'download']);
});

test('a cancelled transfer answers false even when the phone never does', async () => {
  const transfer = files.createTransfer('https://server/song.mp3', uri);
  const run = transfer.start();
  mockDisk.set(part, 'half');
  await transfer.cancel();
  expect(await run).toBe(false);
  expect(mockDisk.size).toBe(0);
});

test('a recording of which nothing comes for a minute is given up; the time behind other applications is free', async () => {
  jest.useFakeTimers();
  const run = files.createTransfer('https://server/song.mp3', uri).start();
  const outcome = run.catch((error: Error) => error.message);
  const settled = jest.fn();
  void outcome.then(settled);
  await jest.advanceTimersByTimeAsync(50_000);
  mockProgress({ bytesWritten: 1, totalBytes: 2 });
  await jest.advanceTimersByTimeAsync(50_000);
  appState.set('background');
  await jest.advanceTimersByTimeAsync(3_600_000);
  appState.set('active');
  await jest.advanceTimersByTimeAsync(59_000);
  expect(settled).not.toHaveBeenCalled();
  mockDisk.set(part, 'half');
  await jest.advanceTimersByTimeAsync(1000);
  expect(await outcome).toBe('The server sends nothing any more');
  expect([mockDisk.size, appState.listenerCount, jest.getTimerCount()]).toEqual([0, 0, 0]);
  jest.useRealTimers();
});
