import { isCardProvider } from '#/Payment/paymentTypes';
import type { PaymentMethodsViewData } from './types';

interface Texts {
  card?: string;
  cash?: string;
}

/** What is told about the chosen method; empty when there is nothing to tell. */
export function getInformation(viewData: PaymentMethodsViewData, { card, cash }: Texts): string {
  const { initLoading, options, paymethods, paymentSetup } = viewData;
  const byCard = card || 'Your card will be charged upon booking confirmation';
  const method = options.find(({ value }) => value)?.payload;
  // Keeps the room below the placeholder, and most pay by card.
  if (initLoading) return method?.message || byCard;
  if (!method) return '';
  if (method.message) return method.message;
  // Bank accounts and cash are no cards, though their providers have to be asked as well.
  const isCard = paymethods.length > 0 || isCardProvider(paymentSetup?.type ?? '');
  return (isCard ? byCard : cash) || '';
}
