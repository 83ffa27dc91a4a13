import type { APIRequestContext, Page } from '@playwright/test';
import { createGate } from '../createGate';
import { button, expect, read, test } from '../fixtures';
import { loseAnswer } from '../loseAnswer';

test.use({ customer: 'staff@lumet.test' });

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

async function find(page: Page, name: string, item: string): Promise<void> {
  await field(page, name).click();
  await button(page, item).click();
  // The list lies over the fields below until it has gone.
  await expect(button(page, item)).toHaveCount(0);
}

const readSaves = async (request: APIRequestContext, path: string) =>
  (await read(request, `requests?method=POST&path=${path}`)).map(({ data }) => data);

async function choose(page: Page, name: string, option: string): Promise<void> {
  await page.getByRole('button', { name }).click();
  await page.getByRole('radio', { name: option, exact: true }).click();
}

async function openNew(page: Page): Promise<void> {
  await button(page, 'A new appointment').click();
  await find(page, 'Service Name', 'Deep tissue massage');
  await choose(page, 'From', '10:00');
  await find(page, 'Professional', 'Mia Hart');
}

test('staff book for a new customer, and a second time only after they have been warned', async ({ page, request }) => {
  await page.goto('/?host');
  await openNew(page);
  await field(page, 'Price').pressSequentially('12,5');
  await find(page, 'Customer Name', 'New customer');
  await field(page, 'First name').fill('Tom');
  await button(page, 'Save').click();
  await expect(page.getByRole('alert')).toHaveText('Please enter an email address.');
  await field(page, 'E-mail').fill('tom@lumet.test');
  // As slowly as by hand: the second press begins where the form below has a field, whose list must stay closed.
  await button(page, 'Save').dblclick({ delay: 100 });
  await expect(field(page, 'Customer Name')).toHaveValue('Tom');
  const book = page.getByTestId('button-Book');
  await book.dblclick();
  await expect(button(page, 'Save')).toBeVisible();
  expect(await readSaves(request, 'clients')).toHaveLength(1);

  await openNew(page);
  await book.click();
  await button(page, 'Book it').click();
  await expect(button(page, 'Save')).toBeVisible();
  expect(await readSaves(request, 'save_calendar_event')).toEqual([
    expect.objectContaining({ price: '12.5', client: { id: 4 }, time_to: expect.stringContaining(' 10:30') }),
    expect.not.objectContaining({ force: true }),
    expect.objectContaining({ force: true }),
  ]);
});

test('a list lies over the fields below it, and is seen whole in a low window', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 700 });
  await page.goto('/?host');
  await button(page, 'A new appointment').click();
  const top = async (name: string) => (await field(page, name).boundingBox())!.y;
  const distance = async () => (await top('Professional')) - (await top('Customer Name'));
  await expect(field(page, 'Professional')).toBeVisible();
  const before = await distance();
  await field(page, 'Customer Name').click();
  await expect(button(page, 'Hanna Lowe')).toBeInViewport({ ratio: 1 });
  expect(await distance()).toBe(before);
  await button(page, 'Hanna Lowe').click();
  await expect(button(page, 'Hanna Lowe')).toHaveCount(0);
  await find(page, 'Professional', 'Priya Nair');
  await expect(field(page, 'Professional')).toHaveValue('Priya Nair');
});

test('the appointment of a job keeps its times and whom it is for', async ({ page, request }) => {
  await page.goto('/?host');
  await button(page, 'A new appointment').click();
  await expect(page.getByTestId('button-Book')).toBeVisible();
  // In place of the first one, whose screens are the same.
  await button(page, 'The appointment of a job').click();
  for (const [name, value] of Object.entries({
    'Service Name': 'Deep tissue massage',
    'Customer Name': 'Anna Reed',
    Professional: 'Mia Hart',
  })) {
    await expect(field(page, name)).toHaveValue(value);
    await expect(field(page, name)).not.toBeEditable();
  }
  // The appointment comes after its form.
  await expect(page.getByRole('button', { name: /^Date \d+ \w+ \d+$/ })).toBeVisible();
  await field(page, 'Notes for the Customer').fill('Bring a towel.');
  await button(page, 'Save').click();
  await expect.poll(() => readSaves(request, 'save_calendar_event')).toHaveLength(1);
  expect(await readSaves(request, 'save_calendar_event')).toEqual([
    expect.objectContaining({
      id: 9101,
      comment: 'Bring a towel.',
      time_from: expect.stringContaining(' 09:10'),
      time_to: expect.stringContaining(' 10:00'),
    }),
  ]);
});

test('a customer who is found for the host is changed, and not added again', async ({ page, request }) => {
  await page.goto('/?host');
  await button(page, 'A customer for the host').click();
  await expect(button(page, 'Save')).toBeDisabled();
  await field(page, 'Customer Name').click();
  await field(page, 'Customer Name').fill('cole');
  await expect(button(page, 'Anna Reed')).toHaveCount(0);
  await button(page, 'Ben Cole').click();
  await field(page, 'City').fill('Leeds');
  await button(page, 'Save').click();
  await expect.poll(() => readSaves(request, 'clients')).toHaveLength(1);
  await page.goBack();
  await button(page, 'Save').click();
  await expect(field(page, 'City')).toHaveValue('Leeds');
  expect(await readSaves(request, 'clients')).toEqual([
    expect.objectContaining({ id: 2, city: 'Leeds', phone: '447700900134', postcode: 'SE1 7PB' }),
  ]);
});

test.describe('on a bad line', () => {
  test.use({ expectedErrors: /^WebSocket connection|ERR_FAILED/ });

  test('who books again after a lost answer has one customer and one appointment, as long as chosen', async ({
    page,
    request,
  }) => {
    const repeat = async (name: string, path: string) => {
      await page.route(`**/${path}*`, loseAnswer, { times: 1 });
      await page.getByTestId(`button-${name}`).click();
      await button(page, 'OK').click();
      await page.getByTestId(`button-${name}`).click();
    };
    await page.goto('/?host');
    await openNew(page);
    await choose(page, 'Duration', '1h');
    await choose(page, 'From 10:00', '14:00');
    await find(page, 'Customer Name', 'New customer');
    await field(page, 'First name').fill('Tom');
    await field(page, 'E-mail').fill('tom@lumet.test');
    await repeat('Save', 'clients');
    await expect(field(page, 'Customer Name')).toHaveValue('Tom');
    // A second one would be in the way of the first, and the studio would warn of it.
    await repeat('Book', 'save_calendar_event');
    await expect(button(page, 'Save')).toBeVisible();
    const saves = await readSaves(request, 'save_calendar_event');
    expect(saves.map(({ client, duration }) => [client, duration])).toEqual(Array(2).fill([{ id: 4 }, 3600]));
  });

  test('who has closed the form meanwhile hears that it was not saved', async ({ page }) => {
    const closed = createGate();
    await page.route('**/save_calendar_event*', async (route) => {
      await closed.opened;
      await route.abort();
    });
    await page.goto('/?host');
    await button(page, 'A new appointment').click();
    await page.getByTestId('button-Book').click();
    await button(page, 'Close').click();
    await expect(page.getByTestId('button-Book')).toHaveCount(0);
    closed.open();
    await expect(page.getByRole('alertdialog')).toContainText('Connection error');
  });

  test('a job that can not be loaded leaves no form of a new appointment', async ({ page }) => {
    await page.route('**/jobs/**', (route) => route.abort());
    await page.goto('/?host');
    await button(page, 'The appointment of a job').click();
    await button(page, 'OK').click();
    await expect(page.getByTestId('button-Book')).toHaveCount(0);
  });
});
