import { fireEvent, render, screen } from '@testing-library/react-native';
import { SimpleButtonView } from './SimpleButtonView';

test.each([
  [{}, 1, 1],
  [{ disabled: true }, 0, 0.8],
  [{ disabled: true, disabledOpacity: 0 }, 0, 0],
])('%p: %d press is told, the opacity is %p', (props, presses, opacity) => {
  const onPress = jest.fn();
  render(<SimpleButtonView {...props} testID="open" onPress={onPress} containerStyle={{ padding: 4, opacity: 0.5 }} />);
  const button = screen.getByTestId('open');
  expect(button).toHaveStyle({ padding: 4, opacity });
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(presses);
});
