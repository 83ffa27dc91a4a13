import type { BrowserContext } from '@playwright/test';

/** Customers come straight to the first menu. A guest, for whom the address is left out, begins with the welcome. */
export async function startQuietly(context: BrowserContext, baseURL: string, email?: string): Promise<void> {
  const settings = { max_intro_open_times: 0, max_membership_open_times: 0 };
  await post(`${baseURL}/control/config`, { application: { settings } });
  const { data } = await post(`${baseURL}/control/session`, email ? { email } : { guest: true });
  await context.addInitScript((sid) => {
    if (window.parent !== window) return; // a page within the page may have no storage
    Object.assign(globalThis, { initParams: { state: { sid } } });
    localStorage.setItem('permissions_is_checked', 'true');
  }, data.sid);
}

const post = async (address: string, body: object) =>
  (await fetch(address, { method: 'POST', body: JSON.stringify(body) })).json();
