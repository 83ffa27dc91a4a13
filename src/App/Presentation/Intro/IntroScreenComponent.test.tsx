/*
 * Tests that the intro does not hold a customer up when its film cannot be shown. The video use
 * case, the player's loading and the next step are all mocked, so the real screen and its view
 * model run between them. The next step fails at first, which shows both the message and the
 * second try.
 */
import { act, render } from '@testing-library/react-native';
import { AppConfig } from '#/App/AppConfig';
import { AppProviderFactory } from '#/App/AppProviderFactory';
import { IGetIntroVideoUseCaseType } from '#/App/Domain/Start/types';
import { ICoordinatorServiceType } from '#/App/Domain/types';
import { Application } from '#/Core/Frame/Application/Application';
import { asClass } from '#/Core/Frame/Container/asClass';
import { latePlayer } from '#/MediaLibrary';
import { showAlert } from '#/Platform/Display/alert';
import { IntroScreenComponent } from './IntroScreenComponent';

jest.mock('#/Platform/Display/alert', () => ({ showAlert: jest.fn() }));

const navigateToNextStep = jest.fn();
const getVideo = jest.fn();

Application.providers.setProvider(AppConfig.provider, {
  factory: () => {
    const provider = AppProviderFactory.create();
    provider.bind(ICoordinatorServiceType).with(() => asClass({ navigateToNextStep }));
    provider.bind(IGetIntroVideoUseCaseType).with(() => asClass({ execute: getVideo }));
    return provider;
  },
});

const navigation = { setOptions: () => {}, goBack: () => {}, getState: () => ({ routes: [{}] }) };

// The two cases reach `close` by different ways: an empty address skips the player's loading, and
// the other waits for that loading to fail.
test.each([
  ['a film without an address', ''],
  ['a player that can’t be loaded', '/intro.mp4'],
])('%s leads on at once, and the customer reads why when that fails', async (_case, url) => {
  getVideo.mockReturnValue({ url });
  jest.spyOn(latePlayer, 'load').mockRejectedValue(new Error('No connection'));
  // The reset drops the calls of the case before, which the exact list of calls below would
  // otherwise include.
  navigateToNextStep.mockReset().mockRejectedValue(new Error('The studio is closed.'));
  render(<IntroScreenComponent navigation={navigation as never} />);
  await act(() => jest.advanceTimersByTimeAsync(500));
  // Exactly one call: further draws must not start the next step again.
  expect(navigateToNextStep.mock.calls).toEqual([['intro']]);
  expect(showAlert).toHaveBeenLastCalledWith(expect.objectContaining({ message: 'The studio is closed.' }));
  // Closing the message tries the next step again.
  navigateToNextStep.mockResolvedValue('app');
  // The button runs the screen's `close`, which asks for the next step once more; this time it
  // succeeds.
  await act(async () => jest.mocked(showAlert).mock.lastCall![0].buttons![0]!.onPress!());
  expect(navigateToNextStep).toHaveBeenCalledTimes(2);
});
