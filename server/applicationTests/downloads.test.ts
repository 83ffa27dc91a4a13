import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { StorageDataSource } from '#/Core/Data/Storage/StorageDataSource';
import { DownloadRepository } from '#/MediaLibrary/Data/Downloads/DownloadRepository';
import { DownloadStates } from '#/MediaLibrary/Data/Downloads/types';
import { DownloadService } from '#/MediaLibrary/Domain/Downloads/DownloadService';
import { files } from '#/Platform/Files/fakes/files';
import { StreamTransfer } from '#/Platform/Files/streamTransfer';
import { createApp } from '../app';
import { ask, order } from '../testClient';

const app = createApp();
const server = serve({ fetch: app.fetch, port: 0 });
const { port } = server.address() as AddressInfo;

/** The request that a press on the control of the recording makes. */
const requestOf = async (id: number) => {
  const { data } = await ask(app, `GET media/${id}`);
  return { id, url: data.download_url.replace(/^https?:\/\/[^/]+/, `http://localhost:${port}`) };
};

const until = (service: DownloadService, id: number, isReached: (status: number, progress: number) => boolean) =>
  new Promise<void>((resolve) => {
    service.setOnUpdate((item) => item.id === id && isReached(item.status, item.progress) && resolve());
  });

beforeEach(() => {
  jest.spyOn(files, 'createTransfer').mockImplementation((url, uri, onProgress) => {
    const save = async (file: Blob) => files.put(uri, Buffer.from(await file.arrayBuffer()).toString('latin1'));
    return new StreamTransfer(url, save, onProgress);
  });
});
afterAll(() => {
  server.close();
  if ('closeAllConnections' in server) server.closeAllConnections();
});

test('a download outlives refusals of the server, and one that is removed on its way lets the next begin', async () => {
  const media = { getMedia: () => Promise.reject(new Error()), updateMedia: () => {} };
  const repository = new DownloadRepository(new StorageDataSource(), media);
  const service = new DownloadService(repository, { send: (record) => record });
  const list = await service.init();
  await expect(service.download(await requestOf(607))).rejects.toHaveProperty('status', 404);
  expect(list.value).toEqual([]);

  const scan = await requestOf(602);
  await order(app, 'rule', { method: 'GET', path: new URL(scan.url).pathname, status: 404 });
  const failed = until(service, 602, (status) => status === DownloadStates.error);
  const item = await service.download(scan);
  await failed;
  expect(item.error).toContain('404');
  expect(files.contents.size).toBe(0);

  const hasMoved = until(service, 608, (_, progress) => progress > 0 && progress < 100);
  await service.download(await requestOf(608));
  await service.download(scan);
  await hasMoved;
  expect(item.status).toBe(DownloadStates.pending);
  const isDone = until(service, 602, (status) => status === DownloadStates.downloaded);
  await service.remove(608);
  await isDone;
  expect([...files.contents.keys()]).toEqual([await service.getFile(602)]);
  expect(await files.readText(item.uri!)).toMatch(/^RIFF/);
});
