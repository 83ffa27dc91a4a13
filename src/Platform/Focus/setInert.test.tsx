import { TextInput, type TextInputInstance, type ViewInstance } from 'react-native';
import { setInert } from './setInert';

test('the keyboard goes with the field that it writes into, and with no other', () => {
  const blur = jest.fn();
  const field = { blur } as unknown as TextInputInstance;
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field);
  const holding = (...fields: unknown[]) =>
    ({ contains: (one: unknown) => fields.includes(one) }) as unknown as ViewInstance;
  setInert(holding(), true);
  setInert(holding(field), false);
  expect(blur).not.toHaveBeenCalled();
  setInert(holding(field), true);
  expect(blur).toHaveBeenCalled();
});
