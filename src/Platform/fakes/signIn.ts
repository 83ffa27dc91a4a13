import type { SignIn, SignInAnswer } from '../types';

type Provider = 'google' | 'apple' | 'facebook';

/** Answers what stands in `answers`. Without an answer the user cancels. */
class FakeSignIn implements SignIn {
  readonly answers: Partial<Record<Provider, SignInAnswer | Error>> = {};
  supportsApple = true;
  readonly calls: [provider: Provider, options: unknown][] = [];

  google = (options: unknown) => this.answer('google', options);
  apple = (options: unknown) => this.answer('apple', options);
  facebook = async (options: unknown) => (this.answers.facebook ? this.answer('facebook', options) : null);

  async appleSupported(): Promise<boolean> {
    return this.supportsApple;
  }

  reset(): void {
    for (const provider of ['google', 'apple', 'facebook'] as const) delete this.answers[provider];
    this.supportsApple = true;
    this.calls.length = 0;
  }

  private async answer(provider: Provider, options: unknown): Promise<SignInAnswer> {
    this.calls.push([provider, options]);
    const answer = this.answers[provider] ?? new Error('The sign-in was cancelled');
    if (answer instanceof Error) throw answer;
    return answer;
  }
}

export const signIn = new FakeSignIn();
