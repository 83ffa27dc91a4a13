/*
 * Checks that a press on the info icon opens the card in a wide window and calls the view model in
 * a narrower one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AuthModuleComponentFactory } from '#/Auth';
import { updateWindowSize } from '#/Core/Frame/Theme/screen';
import { ClaimAccountInfoButtonComponent } from './ClaimAccountInfoButtonComponent';

const claimAccount = jest.fn().mockResolvedValue('claim-account-info');
/**
 * Matches the beginning of the built-in English text, which appears when no localized one is set.
 */
const explanation = /^If you've booked a service via phone or email previously/;

beforeAll(() => AuthModuleComponentFactory.create());

// The widths lie on both sides of the limit: 768 is the first wide one.
test.each([
  ['a wide window explains it beside the icon, until the next press', 768, true],
  ['a narrower one has a screen for it', 767, false],
])('%s', (_title, width, isBeside) => {
  // The mock is shared, so calls would add up over the cases.
  claimAccount.mockClear();
  act(() => updateWindowSize({ width, height: 1000 }));
  render(<ClaimAccountInfoButtonComponent viewModel={{ claimAccount }} />);
  expect(screen.queryByText(explanation)).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'More information' }));
  expect(screen.queryByText(explanation) !== null).toBe(isBeside);
  expect(claimAccount).toHaveBeenCalledTimes(isBeside ? 0 : 1);
  if (!isBeside) return;
  // A press on the explanation itself closes the card too.
  fireEvent.press(screen.getByText(explanation));
  expect(screen.queryByText(explanation)).toBeNull();
});
