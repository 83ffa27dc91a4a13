import AxeBuilder from '@axe-core/playwright';
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixtures';

const looks = {
  light: {},
  // What has a colour of the studio's own needs a brighter one here.
  dark: {
    application: {
      theme: {
        color_scheme: 'dark',
        colors: { background_color: '#1d1626', primary_color: '#c9a3e6' },
        layouts: {
          rights_footer: { linkText: { color: '#fff' } },
          tab: { tabTitle: { color: '#fff' } },
          underline_button: { text: { color: '#fff' } },
        },
      },
    },
    account: { theme: { layouts: { account_tertiary_button: { text: { color: '#e0865a' } } } } },
    payment: { theme: { layouts: { payment_button: { text: { color: '#e0865a' } } } } },
  },
};

/** By who is signed in: what a host can place, each with a sign that it is there. */
const placed = {
  anna: {
    'Account details': 'Your account',
    'Change the password': 'Change password',
    'The saved cards': 'Payment details',
    'Find a service': 'What would do you good?',
    'Pay for a booking': 'Amex',
    'Review a booking and pay': 'Deep tissue massage',
    'The tips alone': 'Another amount',
    'Tips that go to the studio': 'Send tip',
    'A booking that is made': 'LUMET-9001',
    'How far a booking is': 'Progress of the booking',
    'Why to book here': 'An hour for yourself',
    'Deals and treats': 'Two for one',
  },
  staff: {
    'A new appointment': 'Professional',
    'The appointment of a job': 'Professional',
    'A customer for the host': 'Customer Name',
  },
};

/** Looks for faults on the screen that has opened with the element, once all that fades in is there. */
const check = async (page: Page, element: Locator, createBuilder = () => new AxeBuilder({ page })) => {
  await expect(element).toBeVisible();
  await expect(async () => {
    const { violations } = await createBuilder().analyze();
    const faults = violations.flatMap(({ id, nodes }) =>
      nodes.map(({ html, failureSummary }) => [id, html, failureSummary]),
    );
    expect(faults).toEqual([]);
  }).toPass();
};

for (const [look, configuration] of Object.entries(looks)) {
  test.describe(`a studio with a ${look} look`, () => {
    const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

    test.beforeEach(async ({ page, request }) => {
      await request.post('/control/config', { data: configuration });
      await page.setViewportSize({ width: 390, height: 844 });
    });

    test.describe('and a new customer', () => {
      test.use({ customer: null });

      test('begins without faults', async ({ page, request }) => {
        await request.post('/control/config', { data: { application: { settings: { require_login: true } } } });
        await request.post('/control/record', { data: { kind: 'profile', id: 'aus', patch: { hidden: null } } });
        await page.goto('/');
        const region = page.getByRole('radio', { name: 'Australia' });
        await check(page, region);
        await region.click();
        const signUp = page.getByRole('button', { name: 'Sign up' });
        await check(page, signUp);
        await signUp.click();
        await check(page, page.getByRole('button', { name: 'Sign up', exact: true }));
        await page.getByRole('tab', { name: 'Sign in' }).click();
        await check(page, page.getByRole('button', { name: 'Sign in', exact: true }));
      });
    });

    test('has pages without faults', async ({ page }) => {
      await page.goto('/');
      await check(page, heading(page, 'For home'));
      await page.getByRole('button', { name: /Seven calm evenings/ }).click();
      await check(page, heading(page, 'Your week'));
      await page.goBack();
      await page.getByRole('button', { name: 'Take a seat' }).click();
      await check(page, heading(page, 'Group meditation'));
      await page.goBack();
      await page.getByTestId('sessions').click();
      await check(page, page.getByRole('searchbox'));
      await page.getByRole('tab', { name: 'Move' }).click();
      await check(page, heading(page, 'Morning practice'));
      await page.getByTestId('search').click();
      await check(page, heading(page, 'What others look for'));
      const field = page.getByRole('searchbox').and(page.getByLabel('Search', { exact: true }));
      await field.fill('tea');
      await check(page, page.getByRole('button', { name: /Open house tour/ }));
      await field.fill('zebra');
      await check(page, heading(page, 'Nothing found'));
    });

    test('plays recordings without faults', async ({ page }) => {
      const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
      await page.goto('/');
      await page.getByRole('button', { name: 'More', expanded: false }).click();
      await press('Mornings');
      await check(page, heading(page, 'Morning practice'));
      await page.getByRole('button', { name: /^Breath basics/ }).click();
      await check(page, heading(page, 'More details'));
      await press('Play');
      await check(page, page.getByRole('slider'));
      await press('Minimise player');
      await check(page, page.getByRole('button', { name: 'Open player' }));
      await press('Back');
      await check(page, page.getByRole('button', { name: /Playing$/ }));
      await press('Open player');
      await press('Download');
      await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
      await press('Minimise player');
      await page.getByTestId('more').click();
      await page.getByTestId('downloads').click();
      await check(page, page.getByRole('button', { name: 'Delete download, Breath basics' }));
    });

    test('takes bookings without faults', async ({ page }) => {
      const next = page.getByTestId('button-Next');
      const hour = page.getByRole('radio', { name: /^\d\d:\d\d, £/, checked: true });
      await page.goto('/');
      await page.getByTestId('booking-process').click();
      await page.getByRole('searchbox').click();
      await check(page, page.getByRole('button', { name: /^First consultation/ }));
      await page.goBack();
      await page
        .getByRole('button', { name: /^Deep tissue massage/ })
        .first()
        .click();
      await check(page, heading(page, 'How long shall it be?'));
      await next.click();
      await check(page, heading(page, 'Who shall look after you?'));
      await page.getByRole('radio', { name: /Mia Hart/ }).click();
      await next.click();
      await check(page, hour);
      await page.getByRole('main').getByRole('button', { expanded: false }).first().click();
      // Its days are "selected" for phones, which browsers know for no button: they have "pressed" as well.
      const createBuilder = () => new AxeBuilder({ page }).disableRules('aria-allowed-attr');
      await check(page, page.getByRole('dialog').getByRole('button', { pressed: true }), createBuilder);
      await page.keyboard.press('Escape');
      await page.getByRole('button', { name: /^£.*Add promo code/ }).click();
      await check(page, page.getByRole('button', { name: 'Add promo code', exact: true }));
      await next.click();
      await check(page, heading(page, 'Something extra?'));
      await next.click();
      await check(page, heading(page, 'Anything that we should know?'));
      await next.click();
      await expect(heading(page, 'One more thing')).toBeVisible();
      await next.click();
      await check(page, heading(page, 'Contact details'));
      await next.click();
      const consent = page.getByRole('checkbox', { name: /^I have read/ });
      await check(page, consent);
      await page
        .getByRole('button', { name: 'Pay at the studio' })
        .or(page.getByText('Pay at the studio'))
        .first()
        .click();
      await consent.click();
      await next.click();
      await expect(page.getByText(/LUMET-\d+/)).toBeVisible();
      await page.getByRole('radio', { name: '4' }).click();
      await check(page, page.getByRole('button', { name: 'Send' }));
    });

    test('asks without faults what else a booking may need', async ({ page }) => {
      const next = page.getByTestId('button-Next');
      await page.goto('/?qv_screen=book&qv_element_id=103');
      await check(page, heading(page, 'Any injuries?'));
      await next.click();
      await check(page, heading(page, 'A few words about you'));
      await next.click();
      await check(page, heading(page, 'Tea while we talk?'));
      await page.goto('/?qv_screen=book&qv_element_id=102');
      await check(page, heading(page, 'How many are you, and for how long?'));
      await page.goto('/?qv_screen=book&qv_element_id=105');
      for (const title of ['How it begins', 'How it sounds']) {
        await next.click();
        await check(page, heading(page, title));
      }
      await next.click();
      await page
        .getByRole('radio', { name: /^\d\d:\d\d, £12.00/, disabled: false })
        .first()
        .click();
      await check(page, page.getByRole('button', { name: 'Join and save' }));
    });

    test('has settings and information without faults', async ({ page }) => {
      await page.goto('/');
      await page.getByRole('navigation').getByRole('button', { name: 'More' }).click();
      const rows = page.getByRole('main').getByRole('button');
      await check(page, rows.filter({ hasText: 'Language' }));
      for (const name of ['About us', 'Regions', 'Terms', 'Build information', 'Language']) {
        await rows.filter({ hasText: name }).click();
        await check(page, heading(page, name));
        await page.goBack();
      }
      await page.setViewportSize({ width: 1280, height: 800 });
      await page.getByRole('button', { name: 'Settings' }).click();
      await check(page, page.getByRole('dialog'));
    });

    test('lets customers change and delete their account without faults', async ({ page }) => {
      await page.goto('/');
      await page.getByTestId('more').click();
      await page.getByRole('button', { name: 'Account', exact: true }).click();
      const deletion = page.getByRole('button', { name: 'Delete account' });
      await check(page, deletion);
      await page.getByRole('button', { name: 'Add card' }).click();
      await check(page, page.getByRole('textbox', { name: 'Card number' }));
      await deletion.click();
      await page.getByRole('radio', { name: 'Something else' }).click();
      await check(page, page.getByRole('textbox', { name: 'Please specify' }));
    });

    test('offers its membership without faults', async ({ page }) => {
      const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
      await page.goto('/');
      await page.getByTestId('more').click();
      await press('Membership');
      await press('When does it begin?');
      await check(page, page.getByRole('button', { name: 'Join the club' }));
      await page.goBack();
      await press('Invite friends');
      await check(page, page.getByText('Friends who have signed up'));
      await page.goBack();
      await press('Account');
      await page.getByText('Not a member yet?').click();
      await check(page, page.getByRole('radio', { name: /^One month/ }));
      // Now only a part of its texts is in sight.
      await page.setViewportSize({ width: 640, height: 400 });
      await check(page, page.getByRole('radio', { name: /^One month/ }));
    });

    test.describe('and a member', () => {
      test.use({ customer: 'anna@lumet.test' });

      test('shows credits, and the way out of the club, without faults', async ({ page }) => {
        const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
        await page.goto('/');
        await page.getByTestId('more').click();
        await press('Credits');
        await check(page, heading(page, 'Deep tissue massage'));
        await press('How do I get credit?');
        await check(page, heading(page, 'Book something'));
        await press('Close');
        await page.goBack();
        await press('Membership');
        await press('Cancel membership');
        await page.getByRole('radio', { name: 'Something else' }).click();
        await check(page, page.getByRole('textbox', { name: 'Please specify' }));
      });
    });

    test('has no faults in what opens by itself', async ({ page }) => {
      for (const [button, sign] of Object.entries({
        'Ask for permission': 'Yes, please',
        Share: 'Close',
        // The last one: from then on each answer of the server announces it, also over what has opened since.
        'Announce an update': 'Update',
      })) {
        await page.goto('/?navigation');
        await page.getByRole('button', { name: button, exact: true }).click();
        await check(page, page.getByRole('button', { name: sign, exact: true }));
      }
    });

    test('asks without faults how a session was', async ({ page }) => {
      await page.goto('/?host');
      await page.getByRole('button', { name: 'Rate a session' }).click();
      await check(page, page.getByRole('button', { name: 'Submit' }));
    });

    for (const [name, state] of [
      ['dan', 'Renew'],
      ['eve', 'Cancelled'],
    ] as const) {
      test.describe(`and ${name}`, () => {
        test.use({ customer: `${name}@lumet.test` });

        test('tells without faults how the membership stands', async ({ page }) => {
          await page.goto('/');
          await page.getByTestId('more').click();
          await page.getByRole('button', { name: 'Membership', exact: true }).click();
          await check(page, page.getByRole('button', { name: state, exact: true }));
        });
      });
    }

    for (const [customer, places] of Object.entries(placed)) {
      test.describe(`and ${customer}`, () => {
        test.use({ customer: `${customer}@lumet.test` });

        test('has no faults in what a host places', async ({ page }) => {
          await page.goto('/?host');
          const place = page.getByRole('region', { name: 'What the host places' });
          // With the application below it, there are two main parts.
          const rules = ['landmark-main-is-top-level', 'landmark-no-duplicate-main', 'landmark-unique'];
          const createBuilder = () =>
            new AxeBuilder({ page }).include('[aria-label="What the host places"] > *').disableRules(rules);
          for (const [button, sign] of Object.entries(places)) {
            await page.getByRole('button', { name: button, exact: true }).click();
            await check(page, place.getByText(sign).or(place.getByLabel(sign)).first(), createBuilder);
          }
        });
      });
    }

    test.describe('and a customer who has been there', () => {
      test.use({ customer: 'anna@lumet.test' });

      test('takes a tip without faults', async ({ page, request }) => {
        const error = { code: 400, message: 'Not so much, please.' };
        await request.post('/control/rule', { data: { path: 'bookings/*/tip', method: 'POST', error } });
        const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
        await page.goto('/?host');
        await press('Tip for a booking');
        await page.getByRole('radio', { name: 'Another amount' }).click();
        await press('Send tip');
        await check(page, page.getByRole('alert'));
        await page.getByRole('radio', { name: '10 %' }).click();
        await press('Send tip');
        await check(page, heading(page, error.message));
        await press('Try again');
        await check(page, heading(page, 'Your gesture is truly appreciated.'));
        await press('Continue');
        await press('Another tip for a booking');
        await check(page, page.getByRole('button', { name: 'Add another tip' }));
      });
    });

    test('leads customers without a password into their account without faults', async ({ page }) => {
      const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
      await page.goto('/?host');
      await press('Ask to sign in');
      await press('More information');
      await check(page, heading(page, 'Claim your account'));
      await press('Claim account');
      await check(page, heading(page, 'Claim your account'));
      await page.getByRole('textbox', { name: 'Email' }).fill('frank@lumet.test');
      await press('Claim account');
      await check(page, page.getByText('frank@lumet.test'));
      await page.goto('/recover-password/used');
      await check(page, heading(page, 'Reset your password'));
    });
  });
}
