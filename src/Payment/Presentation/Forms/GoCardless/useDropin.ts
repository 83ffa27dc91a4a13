import { type ReactElement, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { keptDialog } from '#/Core/Presentation/Navigation/keptDialog';
import type { PaymentFailure, PaymentSetup, ProviderResult } from '#/Payment/types';
import { getLeft, getScript } from './dropinPage';
import type { DropinPayment } from './DropinWindow';

/** In milliseconds: iOS opens no dialog while another one closes. */
const CLOSING = 500;

/**
 * Draws GoCardless while a payment is under way. When the form goes away meanwhile, the money may be taken already: the
 * window opens anew above whatever has come in its place, and GoCardless tells there what has become of the payment.
 */
export function useDropin(
  localization: LocalizationTexts,
  draw: (payment: DropinPayment | undefined, onEnd: () => void) => ReactElement,
) {
  const [payment, setPayment] = useState<DropinPayment>();
  const isGone = useRef(false);
  const keepOpen = useEffectEvent(() => {
    if (!payment) return;
    const dialog = draw(payment, () => keptDialog.next(undefined));
    setTimeout(() => keptDialog.next(dialog), CLOSING);
  });
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      keepOpen();
    };
  }, []);

  const submit = ({ type, payload }: PaymentSetup) =>
    new Promise<ProviderResult>((resolve, reject) => {
      const fail = ({ message, code }: PaymentFailure) => reject(Object.assign(new Error(message), { code }));
      const cancel = () => fail(getLeft(localization));
      if (isGone.current) return cancel();
      const script = getScript(payload, localization);
      setPayment({ script, complete: (token) => resolve({ type, token }), fail, cancel });
    });

  return { submit, dropin: draw(payment, () => setPayment(undefined)) };
}
