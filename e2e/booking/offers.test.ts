import { expect, test } from '../fixtures';
import { receiveLink } from '../receiveLink';

test.use({ customer: 'anna@lumet.test', viewport: { width: 390, height: 844 } });

const wide = { width: 1280, height: 800 };

test('a banner is announced on phones, at its question and in its section alone', async ({ page, request }) => {
  const banner = (title: string, section: string) => ({
    id: title,
    visible: true,
    show_on: { position: ['configurator'], section: [section] },
    publishing_condition: { from_date: '2020-01-01', to_date: '2100-01-01', device_type: ['mobile'] },
    content: { title },
  });
  const banners_configuration = [banner('New here?', 'body'), banner('Lost', 'footer')];
  const profile_layout_config = JSON.stringify({ banners_configuration });
  await request.post('/control/config', { data: { profile_layout_config } });

  await page.goto('/');
  await page
    .getByRole('button', { name: /^Deep tissue massage/ })
    .first()
    .click();
  const announced = page.getByText('New here?');
  await expect(announced).toBeVisible();
  await expect(page.getByText('Lost')).toHaveCount(0);
  await page.setViewportSize(wide);
  await expect(announced).toHaveCount(0);
  await page.setViewportSize({ width: 575, height: 844 });
  await expect(announced).toBeVisible();

  await page.getByTestId('button-Next').click();
  await expect(page.getByRole('heading', { name: 'Who shall look after you?' })).toBeVisible();
  await expect(announced).toHaveCount(0);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(announced).toBeVisible();
});

test('a host shows how far a booking has come, why to book, and its end', async ({ page }) => {
  await page.setViewportSize(wide);
  await page.goto('/?host');
  const open = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await open('How far a booking is');
  const progress = page.getByRole('progressbar', { name: 'Progress of the booking' });
  await expect(progress).toHaveAttribute('aria-valuenow', '1');
  await receiveLink(page, '/?qv_screen=book&qv_element_id=105');
  for (const answer of [/^On a mat/, /^I would like to learn/]) {
    await expect(
      page.getByRole('radio', { name: answer }).or(page.getByRole('checkbox', { name: answer })),
    ).toBeVisible();
    await page.getByTestId('button-Next').click();
  }
  await expect(progress).toHaveAttribute('aria-valuenow', '50');

  await open('Why to book here');
  await expect(page.getByRole('heading', { name: 'An hour for yourself' })).toBeVisible();
  await open('A booking that is made');
  await expect(page.getByText('LUMET-9001')).toBeVisible();
  await page.getByRole('radio', { name: '4' }).click();
  // As long as by hand: the comment unfolds meanwhile.
  await page.getByRole('button', { name: 'Send' }).click({ delay: 150 });
  await expect(page.getByText('Thank you, that helps us.').first()).toBeVisible();
  await expect(page.getByRole('heading', { name: 'How was the booking?' })).toBeFocused();
});

test('a host offers deals and treats, adds to them, and gets what is chosen', async ({ page }) => {
  await page.goto('/?host');
  await page.getByRole('button', { name: 'Deals and treats' }).click();
  await expect(page.getByRole('tab', { name: 'Treats', selected: true })).toBeVisible();
  const title = page.getByRole('button', { name: 'The long Saturday' }).first();
  await title.click();
  await expect(title).toHaveAttribute('aria-expanded', 'true');
  await expect(page.getByText(/^Three hours with a massage/).first()).toBeInViewport();
  // What is folded is left out by the Tab key, or the browser would scroll the card to it.
  await title.press('Enter');
  await expect(title).toHaveAttribute('aria-expanded', 'false');

  const more = page.getByRole('button', { name: /Show more/ });
  await more.click();
  await expect(more).toHaveCount(0);
  const last = page.locator('#deal-card-24');
  await last.getByRole('button', { name: 'Book it' }).click();
  await expect(page.getByText(/"id":24,/)).toBeVisible();

  await page.getByRole('tab', { name: 'Deals' }).click();
  await expect(page.getByText('Good hours at a good price')).toBeVisible();
  await expect(page.locator('#deal-card-1')).toHaveAttribute('data-clickable-card-name', /canal garden/);
});
