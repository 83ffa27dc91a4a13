import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { StreamTransfer } from './streamTransfer';

const file = Buffer.from(Array.from({ length: 1000 }, (_, index) => index % 251));

/** Sends the first 400 bytes of a whole file and then waits, until it is asked again. */
const startServer = async (answersParts: boolean) => {
  const asked: (string | undefined)[] = [];
  const server = createServer((request, response) => {
    const { range } = request.headers;
    asked.push(range);
    if (request.url !== '/file') return response.writeHead(404).end();
    const from = answersParts && range ? Number(/\d+/.exec(range)) : 0;
    response.writeHead(from ? 206 : 200, { 'Content-Type': 'image/png', 'Content-Length': file.length - from });
    if (asked.length > 1) return response.end(file.subarray(from));
    return response.write(file.subarray(0, 400));
  });
  await new Promise<void>((resolve) => server.listen(0, resolve));
  return { server, asked, url: `http://localhost:${(server.address() as AddressInfo).port}` };
};

let server: Server;
afterEach(() => {
  jest.restoreAllMocks();
  server.closeAllConnections();
  server.close();
});

const load = async (path: string, answersParts = true) => {
  const started = await startServer(answersParts);
  server = started.server;
  const saved: Blob[] = [];
  let tellStarted: () => void;
  const firstData = new Promise<void>((resolve) => (tellStarted = resolve));
  const progress: [number, number][] = [];
  const transfer = new StreamTransfer(
    started.url + path,
    async (blob) => void saved.push(blob),
    (...state) => {
      progress.push(state);
      tellStarted();
    },
  );
  return { ...started, transfer, saved, progress, firstData };
};

test.each([
  ['asks for the rest', true, [undefined, 'bytes=400-']],
  ['begins again when the server knows no parts', false, [undefined, 'bytes=400-']],
])('a resumed transfer %s', async (_, answersParts, requests) => {
  const { transfer, saved, progress, firstData, asked } = await load('/file', answersParts);
  const first = transfer.start();
  await firstData;
  await transfer.pause();
  expect(await first).toBe(false);
  expect(saved).toEqual([]);

  expect(await transfer.resume()).toBe(true);
  expect(asked).toEqual(requests);
  expect(saved[0]!.type).toBe('image/png');
  expect(Buffer.from(await saved[0]!.arrayBuffer()).equals(file)).toBe(true);
  expect(progress.at(-1)).toEqual([1000, 1000]);
});

test('a cancelled transfer answers false, stores nothing and begins anew', async () => {
  const { transfer, saved, firstData, asked } = await load('/file');
  const first = transfer.start();
  await firstData;
  await transfer.cancel();
  expect(await first).toBe(false);
  expect(await transfer.resume()).toBe(true);
  expect(asked).toEqual([undefined, undefined]);
  expect(saved).toHaveLength(1);
});

test('a transfer whose connection breaks goes on with the rest', async () => {
  const { setTimeout: wait } = globalThis;
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(((task: () => void) => wait(task)) as typeof setTimeout);
  const { transfer, saved, firstData, asked } = await load('/file');
  const transferred = transfer.start();
  await firstData;
  server.closeAllConnections();
  expect(await transferred).toBe(true);
  expect(asked).toEqual([undefined, 'bytes=400-']);
  expect(Buffer.from(await saved[0]!.arrayBuffer()).equals(file)).toBe(true);
});

test('a refused file rejects with its status', async () => {
  const { transfer, saved } = await load('/missing');
  await expect(transfer.start()).rejects.toMatchObject({ status: 404 });
  expect(saved).toEqual([]);
});
