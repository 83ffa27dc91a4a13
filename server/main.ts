import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { createApp } from './app';

const { PORT = '8787', HOST = '127.0.0.1', WEB_ROOT } = process.env;

serve({ fetch: createApp(WEB_ROOT).fetch, port: Number(PORT), hostname: HOST }, ({ port }: AddressInfo) =>
  console.log(`Business server: http://localhost:${port}`),
);
