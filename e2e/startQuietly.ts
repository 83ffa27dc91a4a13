import type { BrowserContext } from '@playwright/test';

/**
 * No first steps come between the welcome and the menu, and customers who are signed in come straight to it. Null is for
 * visitors who were never there.
 */
export async function startQuietly(
  context: BrowserContext,
  baseURL: string,
  user: { email: string } | { guest: true } | null,
): Promise<void> {
  await post(`${baseURL}/control/config`, {
    application: { settings: { max_intro_open_times: 0, max_membership_open_times: 0 } },
    // Ten minutes: a busy machine may need longer for a press than the player's controls stay.
    media_library: { settings: { media_actions_visibility_duration: 600 } },
  });
  const sid = user && (await post(`${baseURL}/control/session`, user)).data.sid;
  await context.addInitScript((given) => {
    if (window.parent !== window) return; // a page within the page may have no storage
    if (given) Object.assign(globalThis, { initParams: { state: { sid: given } } });
    localStorage.setItem('permissions_is_checked', 'true');
  }, sid);
}

const post = async (address: string, body: object) =>
  (await fetch(address, { method: 'POST', body: JSON.stringify(body) })).json();
