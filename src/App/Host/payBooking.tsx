import { useEffect, type ComponentType } from 'react';
import { BookConfig, ICheckoutUseCaseType } from '#/Book';
import { Application } from '#/Core/Frame/Application/Application';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { useObservable } from '#/Core/Frame/Observables/useObservable';
import { LoadingPopUpView } from '#/Core/Presentation/Components/Overlays/LoadingPopUpView';
import { PaymentModuleComponentFactory } from '#/Payment';
import type { PaymentFailure, PaymentResult } from '#/Payment/types';
import { showAlert } from '#/Platform/Display/alert';

/** The local server's booking that waits for its payment. */
const BOOKING = 9003;

/** The payments as a host shows them: they take the payment, and the host checks the booking out with it. */
export function payBooking(close: () => void): ComponentType {
  const isCheckingOut = new Observable(false);
  let isOpen = false;
  let failure: PaymentFailure | undefined;
  const Payments = PaymentModuleComponentFactory.create({
    payload: { type: 'payment_form', booking_transaction_id: BOOKING, show_complete_button: true },
    onEvent({ event, data }) {
      if (event === 'error_payment' && isOpen) failure = data?.error as PaymentFailure;
      // The application tells of its own payments, too. One of these may end after they have closed: then it counts if it has
      // taken money.
      const isMeant = isSameId(data?.transaction_id as string, BOOKING) && (isOpen || data?.isTaken);
      // Whoever pays once more while the studio thinks would buy it twice.
      if (event !== 'did_payment' || !isMeant || isCheckingOut.value) return;
      isCheckingOut.next(true);
      const end = () => isOpen && close();
      void checkOut(data as unknown as PaymentResult, end).finally(() => isCheckingOut.next(false));
    },
  });
  const leave = () => {
    close();
    if (failure) tell(failure.message);
  };
  return () => {
    useEffect(() => {
      isOpen = true;
      return () => void (isOpen = false);
    }, []);
    return (
      <>
        <Payments onDismissClicked={leave} />
        <LoadingPopUpView visible={useObservable(isCheckingOut)} />
      </>
    );
  };
}

async function checkOut(result: PaymentResult, close: () => unknown) {
  const checkout = Application.providers.loadProvider(BookConfig.provider)!.resolveSync(ICheckoutUseCaseType)!;
  try {
    const { value } = await checkout.execute(BOOKING, result);
    close();
    tell(value.state?.title ?? 'Booked');
  } catch (error) {
    tell((error as Error).message);
  }
}

const tell = (title: string) => showAlert({ title, buttons: [{ text: 'OK' }] });
