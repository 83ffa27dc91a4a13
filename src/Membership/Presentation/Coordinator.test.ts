import { mountContainer } from '#/Core/Frame/Navigation/navigationContainer';
import type { NavigationContainer } from '#/Core/Frame/Navigation/types';
import { Coordinator } from './Coordinator';

const offer = 'membership-modal';

/** The application's screens come first. */
function mount(...containers: string[][]) {
  const ends = containers.map((screens) =>
    mountContainer({
      addListener: () => () => {},
      isReady: () => false,
      getCurrentRoute: () => ({ name: screens.at(-1) }),
      canGoBack: () => screens.length > 1,
      goBack: () => void screens.pop(),
    } as unknown as NavigationContainer),
  );
  return () => ends.forEach((unmount) => unmount());
}

test.each<[string, placed: boolean, isAwaited: boolean, containers: string[][]]>([
  ['alone', true, false, [[offer]]],
  ['beside the application', true, false, [['home'], [offer]]],
  ['beside the offer of the first start', true, true, [[offer], [offer]]],
  ['nowhere, and the application shows its own', false, true, [[offer]]],
  ['below another screen', false, false, [['home'], [offer, 'privacy-policy']]],
  ['nowhere, and the offer has a way back', false, false, [['home', offer]]],
])('an offer that a host has placed stands %s', (_, placed, isAwaited, containers) => {
  const unmount = mount(...containers);
  expect(new Coordinator().isOfferPlaced(isAwaited)).toBe(placed);
  unmount();
});

test("the application's offer closes, also where a host has placed another one", () => {
  const [application, placed] = [['account', offer], [offer]];
  const unmount = mount(application, placed);
  new Coordinator().hideMembership();
  expect([application, placed]).toEqual([['account'], [offer]]);
  unmount();
});
