import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { ImagesRepository } from '#/Core/Data/Images/ImagesRepository';
import { StorageDataSource } from '#/Core/Data/Storage/StorageDataSource';
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { files } from '#/Platform/Files/fakes/files';
import { createApp } from '../app';
import { order } from '../testClient';

const app = createApp();
const server = serve({ fetch: app.fetch, port: 0 });
afterAll(() => server.close());

test.each(['HEAD', 'GET'])('an error of the server for %s is no picture; the next request gets it', async (method) => {
  files.downloader = async (url) => {
    const answer = await fetch(url);
    if (!answer.ok) throw Object.assign(new Error('Refused'), { status: answer.status });
    return Buffer.from(await answer.arrayBuffer()).toString('latin1');
  };
  const images = new ImagesRepository(new StorageDataSource(), {
    configuration: new Observable<ConfigurationTree>({}),
    isLoadedConfiguration: new Observable(false),
    getSetting: () => undefined,
  } as Partial<IConfigurationRepository> as IConfigurationRepository);
  const url = `http://localhost:${(server.address() as AddressInfo).port}/files/logo.png?${method}`;

  await order(app, 'rule', { method, path: '/files/logo.png', status: 500 });
  await expect(images.downloadImage(url)).rejects.toThrow('Unable to save file!');
  expect(images.getImageFile(url)).toBeUndefined();

  const uri = (await images.downloadImage(url)) as string;
  expect(uri).toMatch(/\.png$/);
  expect(await files.readText(uri)).toMatch(/^\x89PNG/);
});
