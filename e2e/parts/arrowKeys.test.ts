/*
 * Tests how the focus moves by keyboard through groups of choices and through the calendar dialog,
 * on the gallery pages of the single parts. The table names a gallery, a state in it, the chosen
 * item and a series of keys with the place each leads to, and the loop at the end turns every row
 * into a test of its own. The focus may move, but the choice must stay where it is.
 */
import { expect, test } from '../fixtures';

/**
 * The name is that of the element focused after the key: a string has to match it whole, a pattern
 * in part.
 */
type Way = [key: string, name: string | RegExp][];

/** By gallery and state: from what is chosen, where each key leads to. */
const ways: Record<string, [gallery: string, state: string, chosen: string | RegExp, way: Way]> = {
  'times stand in two columns, and what is taken is passed by': [
    'booking times',
    'for guests',
    /^10:00/,
    [
      ['ArrowDown', /^15:00, £12.00/],
      ['ArrowLeft', /^15:00, £18.00/],
      ['ArrowUp', /^10:00, £18.00/],
      ['Shift+Tab', 'For members'],
      ['Tab', /^10:00, £12.00/],
    ],
  ],
  'an amount between the tips keeps its own arrows': [
    'tips',
    'an amount of their own',
    'Another amount',
    [
      ['Tab', 'Another amount'],
      ['ArrowUp', 'Another amount'],
      ['Shift+Tab', 'Another amount'],
      ['ArrowRight', 'Another amount'],
      ['ArrowLeft', '20 %'],
      ['Tab', 'Another amount'],
    ],
  ],
  'what can be pressed again soon is not passed by': [
    'payment methods',
    'tabs',
    'Chosen',
    [
      ['ArrowRight', 'While a form loads'],
      ['ArrowRight', /^A method with a very long name/],
    ],
  ],
  'what belongs to an answer is a question of its own': [
    'booking questions',
    'options with options',
    '60 minutes',
    [
      ['ArrowDown', '90 minutes'],
      ['ArrowUp', '60 minutes'],
      ['Tab', 'Back and neck'],
      ['ArrowUp', 'Back and neck'],
      ['Shift+Tab', '60 minutes'],
    ],
  ],
};

test('in a dialog the Tab key goes round, with one stop at its days', async ({ page }) => {
  await page.goto('/?gallery=date+picker');
  const field = page.getByRole('group', { name: 'with a value' }).getByRole('button');
  await field.press('Enter');
  const dialog = page.getByRole('dialog');
  const today = dialog.locator('[aria-current=date]');
  await expect(today).toBeFocused();
  // Moves the focus off today first, so that the round below starts from another day and shows
  // that Tab still comes back to today.
  await page.keyboard.press('ArrowDown');
  await expect(today).not.toBeFocused();
  for (const key of ['Tab', 'Shift+Tab']) {
    // Built anew for each key, because reverse changes the list in place. Tab passes previous,
    // next, today; Shift+Tab passes next, previous, today. Any further stop among the days would
    // break the round.
    const ways = ['Previous month', 'Next month'].map((name) => dialog.getByRole('button', { name }));
    for (const stop of [...(key === 'Tab' ? ways : ways.reverse()), today]) {
      await page.keyboard.press(key);
      await expect(stop).toBeFocused();
    }
  }
});

for (const [rule, [gallery, state, name, way]] of Object.entries(ways)) {
  test(`arrow keys lead from what is chosen, and choose nothing: ${rule}`, async ({ page }) => {
    await page.goto(`/?gallery=${encodeURIComponent(gallery)}`);
    const place = page.getByRole('group', { name: state, exact: true });
    // Galleries show their choices as radio buttons or as tabs; the state is part of the locator,
    // so it finds the item only while it is chosen.
    const chosen = place
      .getByRole('radio', { name, checked: true })
      .or(place.getByRole('tab', { name, selected: true }));
    await chosen.focus();
    // The keys build on each other. For the times, down and left lead from 10:00 at £12.00 to
    // 15:00 at £18.00, and up to 10:00 at £18.00. Leaving by Shift+Tab and returning by Tab then
    // lands on the chosen 10:00 at £12.00, not on the time reached last.
    for (const [key, next] of way) {
      await page.keyboard.press(key);
      await expect(page.locator(':focus')).toHaveAccessibleName(next);
    }
    // The locator asks for the checked or selected state again, so this fails if one of the keys
    // has moved the choice.
    await expect(chosen).toBeVisible();
  });
}
