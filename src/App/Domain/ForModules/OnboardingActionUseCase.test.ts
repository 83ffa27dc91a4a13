/*
 * Runs the choice between booking and sign-up with each action present or absent.
 */
import type { IAppConfigurationRepository } from '#/App/Data/types';
import { OnboardingActionUseCase } from './OnboardingActionUseCase';

/**
 * The fakes answer with their name and input, so the outcome tells which one ran and with what.
 */
const book = { execute: async (data?: object) => ['book', data] };
const register = { execute: async () => ['register'] };

test.each([
  [7, book, register, ['book', { service_id: 7 }]],
  [undefined, book, register, ['register']],
  [7, undefined, register, 'Book action is missing!'],
  [undefined, book, undefined, 'Register action is missing!'],
])(
  'with the service %s new customers begin with it, else with their sign-up',
  async (id, booking, signUp, expected) => {
    const repository = { getOnboardingServiceId: () => id } as IAppConfigurationRepository;
    // Turning a rejection into its message lets one expectation cover successes and failures.
    const outcome = new OnboardingActionUseCase(repository, booking, signUp).execute();
    await expect(outcome.catch((error: Error) => error.message)).resolves.toEqual(expected);
  },
);
