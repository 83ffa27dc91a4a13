import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { NavigationRoot } from '#/Core/Presentation/Navigation/NavigationRoot';
import { PaymentModuleComponentFactory } from '#/Payment/PaymentModuleComponentFactory';
import type { PaymentProviderHandle, ProviderResult } from '#/Payment/types';
import * as environment from '#/Platform/Device/environment';
import { openBrowser } from '#/Platform/Links/browser';
import type { WebPageProps } from '#/Platform/Links/types';
import { WebPage } from '#/Platform/Links/WebPage';
import { GoCardlessFormView } from './GoCardlessFormView';

jest.mock('#/Platform/Links/WebPage', () => ({ WebPage: jest.fn(() => null) }));
jest.mock('#/Platform/Links/browser', () => ({ openBrowser: jest.fn(async () => {}) }));

const type = 'gocardless_payment_create';
const handles: PaymentProviderHandle[] = [];
const keep = (handle: PaymentProviderHandle) => void handles.push(handle);
const setup = (client_secret: string) => ({ type, payload: { client_secret } });
const form = (client_secret: string) => <GoCardlessFormView value={setup(client_secret)} onPaymentProvider={keep} />;

type Outcome = ProviderResult | { code?: number; message: string };
/** Of each payment that has ended. */
const outcomes: Outcome[] = [];

/** What the page was last drawn with; nothing while there is none. */
const getPage = () => {
  const pages = screen.UNSAFE_queryAllByType(WebPage);
  return pages[0]?.props as Extract<WebPageProps, { html: string }> | undefined;
};

async function pay(client_secret = 'BRF1'): Promise<void> {
  await act(async () => {
    handles[0]!.submit(setup(client_secret)).then(
      (result) => outcomes.push(result),
      ({ code, message }: { code: number; message: string }) => outcomes.push({ code, message }),
    );
  });
}

const tell = (event: string, data: object) => act(async () => getPage()!.onMessage!(JSON.stringify({ event, data })));

const left = { code: -2, message: 'You can continue the payment when ready!' };

beforeAll(() => PaymentModuleComponentFactory.create());
beforeEach(async () => {
  handles.length = outcomes.length = 0;
  render(form('BRF1'));
  await act(async () => {});
});

test('a payment that fails begins with a fresh page, for the setup that has come since', async () => {
  await pay();
  await tell('opened', {});
  expect([getPage()!.script, outcomes]).toEqual([expect.stringContaining('"BRF1"'), []]);
  const { script } = getPage()!;
  screen.rerender(form('BRF2'));
  // The page would be loaded anew while the customer pays.
  expect(getPage()!.script).toBe(script);

  const refusal = { code: 1, message: 'No money' };
  await tell('exit', { error: refusal });
  expect([getPage(), outcomes]).toEqual([undefined, [refusal]]);

  await pay('BRF2');
  expect(getPage()!.script).toContain('"BRF2"');
  await tell('success', { token: 'BRF2' });
  expect([getPage(), outcomes[1]]).toEqual([undefined, { type, token: 'BRF2' }]);
  expect(handles).toHaveLength(1);
});

test('customers can close a page that never loads', async () => {
  await pay();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await act(async () => {});
  expect([getPage(), outcomes]).toEqual([undefined, [left]]);
});

test('a payment outlives its form, which takes no other one then', async () => {
  await pay();
  screen.unmount();
  await pay();
  expect(outcomes.splice(0)).toEqual([left]);
  // That of the application, and that of a module which a host has placed beside it.
  render(
    <>
      <NavigationRoot />
      <NavigationRoot />
    </>,
  );
  await act(async () => jest.runOnlyPendingTimers());
  expect(screen.UNSAFE_getAllByType(WebPage)).toHaveLength(1);
  await tell('success', { token: 'BRF1' });
  expect([getPage(), outcomes]).toEqual([undefined, [{ type, token: 'BRF1' }]]);
});

test('a web release says beforehand that it takes no payment, and takes none', async () => {
  screen.unmount();
  const script = jest.replaceProperty(environment, 'GOCARDLESS_URL', '');
  render(form('BRF1'));
  await act(async () => {});
  expect(screen.getByText(/cannot be made in the browser/)).toBeTruthy();
  await expect(handles.at(-1)!.submit(setup('BRF1'))).rejects.toMatchObject({ code: -3 });
  script.restore();
});

test('links open beside the payment, or in the application that is for them', async () => {
  await pay();
  const { onNavigate } = getPage()!;
  expect(['bank://confirm', 'https://gocardless.test/terms'].map((url) => onNavigate!(url))).toEqual([true, false]);
  expect(openBrowser).not.toHaveBeenCalled();
  await act(async () => jest.runOnlyPendingTimers());
  expect(openBrowser).toHaveBeenCalledWith('https://gocardless.test/terms');
});
