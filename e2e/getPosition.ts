import type { Page } from '@playwright/test';

/** How far the player is, in seconds. It shows each of them for a moment only: ask whether it has passed one. */
export async function getPosition(page: Page): Promise<number> {
  const times = page.getByRole('region', { name: 'Player' }).getByText(/^\d+:\d\d$/);
  const [minutes = 0, seconds = 0] = (await times.first().innerText()).split(':').map(Number);
  return minutes * 60 + seconds;
}
