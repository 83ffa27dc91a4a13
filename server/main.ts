import { createServer } from 'node:https';
import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { createApp } from './app';
import { createCertificate } from './certificate';

const { PORT = '8787', HOST = '127.0.0.1', WEB_ROOT, CONTROL } = process.env;
// A second server beside the first one takes any port that is free.
const { TLS_PORT = PORT === '8787' ? '8443' : '0' } = process.env;

// Other machines in the network must not throw the switches.
const hasControl = CONTROL !== '0' && HOST === '127.0.0.1';
const { fetch } = createApp(WEB_ROOT, { hasControl, log: console.log });

serve({ fetch, port: Number(PORT), hostname: HOST }, ({ port }: AddressInfo) =>
  console.log(`Business server: http://localhost:${port}`),
);
const secure = { createServer, serverOptions: createCertificate() };
serve({ fetch, port: Number(TLS_PORT), hostname: HOST, ...secure }, ({ port }: AddressInfo) =>
  console.log(`The same with a certificate: https://localhost:${port}`),
);
