import type { Stripe, StripeError } from '../types';

type Answers = {
  [Name in 'confirmCardSetup' | 'initSheet' | 'presentSheet' | 'retrieveIntent']: Awaited<ReturnType<Stripe[Name]>>;
};

export const cancelled: { error: StripeError } = { error: { code: 'Canceled', message: 'The payment was cancelled' } };

const success = (): Answers => ({
  confirmCardSetup: { paymentMethodId: 'pm_test' },
  initSheet: {},
  presentSheet: {},
  retrieveIntent: { id: 'pi_test' },
});

/** Answers what stands in `answers`; `calls` tells what it was asked. */
class FakeStripe implements Stripe {
  answers = success();
  readonly calls: [name: string, argument?: unknown][] = [];

  async init(options: Parameters<Stripe['init']>[0]): Promise<void> {
    this.calls.push(['init', options]);
  }

  confirmCardSetup = (clientSecret: string) => this.answer('confirmCardSetup', clientSecret);
  initSheet = (options: Record<string, unknown>) => this.answer('initSheet', options);
  presentSheet = () => this.answer('presentSheet');
  retrieveIntent = (clientSecret: string) => this.answer('retrieveIntent', clientSecret);

  async handleUrl(url: string): Promise<boolean> {
    this.calls.push(['handleUrl', url]);
    return url.includes('stripe-redirect');
  }

  reset(): void {
    this.answers = success();
    this.calls.length = 0;
  }

  private async answer<Name extends keyof Answers>(name: Name, argument?: unknown): Promise<Answers[Name]> {
    this.calls.push([name, argument]);
    return this.answers[name];
  }
}

export const stripe = new FakeStripe();
