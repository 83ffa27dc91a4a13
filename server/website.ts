import { Hono } from 'hono';
import { sendFile } from './folder';

/**
 * The business's website: the application's web build. Every address that is no file opens the application, which
 * finds its page itself. Without a build there is a bare page, so that links to the website still lead somewhere.
 */
export function website(webFolder?: string): Hono {
  const routes = new Hono();
  if (!webFolder) return routes.get('*', (c) => c.html('<!doctype html><title>Lumet</title><h1>Lumet</h1>'));

  // A missing script must fail as such: answered with a page, it would fail later and harder to understand.
  const isPartOfBuild = (path: string) => /^\/(_expo|assets)\//.test(path);
  return routes.get('*', async (c) => {
    const { pathname } = new URL(c.req.url);
    const file = await sendFile(c, webFolder, pathname);
    if (file) return file;
    return (!isPartOfBuild(pathname) && (await sendFile(c, webFolder, '/index.html'))) || c.notFound();
  });
}
