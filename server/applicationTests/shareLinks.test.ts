import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { ApplicationRepository } from '#/Core/Data/Application/ApplicationRepository';
import { APIHTTPDataSource } from '#/Core/Data/Server/APIHTTPDataSource';
import { CacheDataSource } from '#/Core/Data/Storage/CacheDataSource';
import * as environment from '#/Platform/Device/fakes/environment';
import { createApp } from '../app';

test('a short link leads back to the screen that was shared', async () => {
  const server = serve({ fetch: createApp().fetch, port: 0 });
  const website = `http://localhost:${(server.address() as AddressInfo).port}`;
  jest.replaceProperty(environment, 'SHORT_LINKS_URL', `${website}/provider/links`);
  try {
    const application = new ApplicationRepository(new CacheDataSource(), new APIHTTPDataSource());
    application.setShareLinkConfiguration({ website, apiKey: 'key' });
    const { shortLink } = await application.createShareLink({ screen: 'media', query: { id: 601 } });
    expect(shortLink).toMatch(`${website}/provider/links/`);
    expect(await application.resolveShareLink(shortLink)).toEqual({
      url: `${website}/media?id=601`,
      screen: 'media',
      params: { id: '601' },
    });
  } finally {
    server.close();
  }
});
