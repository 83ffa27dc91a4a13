import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { isRecord, type PlainRecord } from '#/Core/Frame/Helpers/isRecord';
import { GlobalPaymentErrorsDTO, type PaymentFailure, type PaymentSetupPayload } from '#/Payment/types';
import { GOCARDLESS_URL } from '#/Platform/Device/environment';

/** The customer has closed GoCardless without paying. */
export const getLeft = ({ continue_later }: LocalizationTexts): PaymentFailure => ({
  message: continue_later || 'You can continue the payment when ready!',
  code: GlobalPaymentErrorsDTO.Canceled,
});

const getUnavailable = ({ not_loaded }: LocalizationTexts): PaymentFailure => ({
  message: not_loaded || 'Unable to load provider!',
  code: GlobalPaymentErrorsDTO.Unknown,
});

/** An empty page that loads GoCardless. */
export const page = `<!doctype html>
<html>
  <head>
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <script src="${GOCARDLESS_URL}"></script>
  </head>
  <body></body>
</html>`;

/** Opens GoCardless in the loaded page, which then tells how it ends. Phones keep no source of functions, so it is a text. */
export const getScript = (
  { client_secret, test_env }: PaymentSetupPayload,
  localization: LocalizationTexts,
): string => `(() => {
  const send = (event, data) => window.ReactNativeWebView.postMessage(JSON.stringify({ event, data }));
  const unavailable = ${JSON.stringify(getUnavailable(localization))};
  // An error by itself would be written as an empty record.
  const exit = ({ message = unavailable.message, code }) => send('exit', { error: { message, code } });
  if (!window.GoCardlessDropin) return exit(unavailable);
  try {
    window.GoCardlessDropin.create({
      billingRequestFlowID: ${JSON.stringify(client_secret ?? '')},
      environment: ${JSON.stringify(test_env ? 'sandbox' : 'live')},
      onSuccess: (request, flow) => send('success', { token: flow.id }),
      onExit: (error) => exit(error || ${JSON.stringify(getLeft(localization))}),
    }).open();
  } catch (error) {
    exit(error);
  }
})();`;

/** How the payment ended: with the id of its flow, or with a failure. */
export type Outcome = { token: string } | { error: PaymentFailure };

/** Nothing for a message that doesn't end the payment. */
export function readMessage(text: string): Outcome | undefined {
  const { event, data } = parse(text);
  const isEnd = (event === 'success' || event === 'exit') && isRecord(data);
  return isEnd ? (data as unknown as Outcome) : undefined;
}

function parse(text: string): PlainRecord {
  try {
    const message: unknown = JSON.parse(text);
    return isRecord(message) ? message : {};
  } catch {
    return {};
  }
}
