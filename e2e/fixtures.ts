import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { serve, type ServerType } from '@hono/node-server';
import { test as base, type APIRequestContext, type Locator, type Page } from '@playwright/test';
import { webFolder } from '../playwright.config';
import { createApp } from '../server/app';
import { startQuietly } from './startQuietly';

export { expect } from '@playwright/test';

interface Fixtures {
  /** What the page may write to its console as an error. A journey that provokes errors names them here. */
  expectedErrors: RegExp;
  /**
   * Who is signed in when the application opens, by e-mail address. "guest" has been there before and has a session, too;
   * null is for visitors who were never there.
   */
  customer: string | null;
  /** A visitor who meets the studio for the first time, with everything that it shows once. */
  isFirstStart: boolean;
}

/** Every journey has a studio of its own: a business server with fresh data, which serves the application as well. */
export const test = base.extend<Fixtures>({
  expectedErrors: [/^WebSocket connection/, { option: true }],

  baseURL: async ({}, run) => {
    const server = serve({ fetch: createApp(webFolder).fetch, port: 0, hostname: '127.0.0.1' });
    await once(server, 'listening');
    await run(`http://localhost:${(server.address() as AddressInfo).port}`);
    await close(server);
  },

  customer: ['ben@lumet.test', { option: true }],

  isFirstStart: [false, { option: true }],

  context: async ({ context, baseURL, customer, isFirstStart }, run) => {
    const user = customer === 'guest' ? ({ guest: true } as const) : customer ? { email: customer } : null;
    if (!isFirstStart) await startQuietly(context, baseURL!, user);
    await run(context);
  },

  page: async ({ page, expectedErrors }, run) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(String(error.stack ?? error)));
    page.on('console', (entry) => {
      if (entry.type() === 'error' && !expectedErrors.test(entry.text())) errors.push(entry.text());
    });
    if (process.env.SLOW) {
      const devTools = await page.context().newCDPSession(page);
      await devTools.send('Emulation.setCPUThrottlingRate', { rate: Number(process.env.SLOW) });
    }
    await run(page);
    if (errors.length) throw new Error(`The page reported errors:\n${errors.join('\n')}`);
  },
});

export const button = (place: Page | Locator, name: string): Locator =>
  place.getByRole('button', { name, exact: true });

/** On phones the menu has it behind its "More". A page may have a button of that name, too. */
export async function openFromMore(page: Page, name: string): Promise<void> {
  await button(page.getByRole('navigation'), 'More').click();
  await button(page, name).click();
}

/** What the studio has noted, in order: `read(request, 'requests?path=menus')`, or "mails?to=..." and "payments". */
export async function read(request: APIRequestContext, list: string): Promise<any[]> {
  const answer = await request.get(`/control/${list}`);
  return (await answer.json()).data;
}

/** Past the welcome, as a visitor who does not want to sign in. */
export async function openAsGuest(page: Page): Promise<void> {
  await page.goto('/');
  await page.getByRole('button', { name: 'Close' }).click();
}

async function close(server: ServerType): Promise<void> {
  const closed = once(server, 'close');
  server.close();
  if ('closeAllConnections' in server) server.closeAllConnections();
  await closed;
}
