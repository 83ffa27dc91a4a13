/*
 * Stands in for the three sign-ins in tests: a call is recorded in `calls`, then ends as `answers`
 * says, with a value, a thrown error or a cancellation.
 */
import type { SignIn, SignInAnswer } from '../types';

type Provider = 'google' | 'apple' | 'facebook';

/** Answers what stands in `answers`. Without an answer the user cancels. */
class FakeSignIn implements SignIn {
  readonly answers: Partial<Record<Provider, SignInAnswer | Error>> = {};
  readonly calls: [provider: Provider, options: unknown][] = [];

  google = async (options: unknown) => this.answer('google', options) ?? this.cancel();
  apple = async (options: unknown) => this.answer('apple', options) ?? this.cancel();
  /**
   * Null goes through here: a cancelled Facebook sign-in resolves, while the two above reject.
   */
  facebook = async (options: unknown) => this.answer('facebook', options);

  reset(): void {
    for (const provider of ['google', 'apple', 'facebook'] as const) delete this.answers[provider];
    this.calls.length = 0;
  }

  private answer(provider: Provider, options: unknown): SignInAnswer | null {
    // Recorded before the answer is looked at, so a call that throws is listed too.
    this.calls.push([provider, options]);
    const answer = this.answers[provider] ?? null;
    if (answer instanceof Error) throw answer;
    return answer;
  }

  private cancel(): never {
    throw new Error('The sign-in was cancelled');
  }
}

export const signIn = new FakeSignIn();
