import { stripe } from '#/Platform/Payment/stripe';

/** Whether the address is one that Stripe's pages return to. It never is on Android, where they need none. */
export const handleStripeLink = (url: string): Promise<boolean> => stripe.handleUrl(url);
