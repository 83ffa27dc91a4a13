import type { HttpBindings } from '@hono/node-server';
import { type Context, Hono } from 'hono';
import { cors } from 'hono/cors';
import { isOwnMachine } from './address';
import { api } from './api/api';
import { asFailure, Interruption } from './api/refusal';
import { underRules } from './api/rules';
import { sendRecord } from './api/sendRecord';
import { control } from './control';
import { files } from './files';
import { studioPages } from './pages';
import { provider } from './provider';
import { createStudio } from './studio';
import { website } from './website';

interface Options {
  /** Offer the switches for tests. */
  hasControl?: boolean;
  log?: (line: string) => void;
}

const whatPagesMay = {
  allowMethods: ['GET', 'POST', 'DELETE', 'HEAD'],
  exposeHeaders: ['Content-Length', 'Content-Range', 'Accept-Ranges', 'Content-Type'],
};
const openToOwnMachine = cors({ ...whatPagesMay, origin: (page) => (!page || isOwnMachine(page) ? '*' : null) });
/** Pages within the application have no origin, and load files and what the providers show. */
const openToAll = cors({ ...whatPagesMay, origin: '*' });

/**
 * The business server, apart from any port: tests call `createApp().request('/files/logo.png')`. Each subject brings
 * its own routes; the website comes last, since it answers every address that is left.
 */
export function createApp(webFolder?: string, { hasControl = true, log = () => {} }: Options = {}): Hono {
  const studio = createStudio(log);
  const app = new Hono();
  app.use((c, next) => (c.req.path.startsWith('/api/') ? openToOwnMachine : openToAll)(c, next));
  if (hasControl) app.route('/', control(studio));
  // Tests can break every address, not those of the API alone.
  app.use(async (c, next) => {
    const answer = await underRules(studio, c.req.method, new URL(c.req.url).pathname, async () => {
      await next();
    });
    if (typeof answer === 'object') return sendRecord(c, answer);
  });
  app.route('/', api(studio));
  app.route('/', files(studio));
  app.route('/', provider(studio));
  app.route('/', studioPages());
  app.route('/', website(webFolder));
  app.onError(answerError);
  return app;
}

function answerError(error: Error, c: Context): Response {
  if (error instanceof Interruption) {
    if (error.status) return new Response(null, { status: error.status, headers: { Connection: 'close' } });
    // There is no connection to cut when a test asks without a port.
    (c.env as Partial<HttpBindings> | undefined)?.incoming?.socket.destroy();
    return new Response(null, { status: 502 });
  }
  try {
    return sendRecord(c, asFailure(error), 400);
  } catch {
    console.error(error);
    return c.text('The business server has a fault', 500);
  }
}
