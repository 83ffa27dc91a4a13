import { join } from 'node:path';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { sendFile } from './folder';
import { website } from './website';

const FILES = join(__dirname, 'files');

/**
 * The business server, apart from any port: tests call `createApp().request('/files/logo.png')`. Each subject brings
 * its own routes; the website comes last, since it answers every address that is left.
 */
export function createApp(webFolder?: string): Hono {
  const app = new Hono();
  app.use(
    cors({
      origin: '*',
      allowMethods: ['GET', 'POST', 'DELETE', 'HEAD'],
      exposeHeaders: ['Content-Length', 'Content-Range', 'Accept-Ranges', 'Content-Type'],
    }),
  );
  app.get('/files/*', async (c) => {
    const path = new URL(c.req.url).pathname.slice('/files'.length);
    return (await sendFile(c, FILES, path)) ?? c.notFound();
  });
  // The client takes a web page for a broken answer, so the API never falls through to the website.
  app.all('/api/*', (c) => c.json({ error: [{ message: 'Unknown address', code: 404 }] }));
  app.route('/', website(webFolder));
  return app;
}
