import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ViewStyle } from 'react-native';
import { ChatItemView } from './ChatItemView';
import { TextView } from './TextView';

test('each part of a text is told when it is pressed; those that look like links are links', () => {
  const onClick = jest.fn();
  const value = [{ text: 'I accept the ' }, { text: 'terms', style: { color: 'blue' } }, { text: '.' }];
  render(<TextView value={value} onClick={onClick} />);
  fireEvent.press(screen.getByRole('link', { name: 'terms' }));
  fireEvent.press(screen.getByText('I accept the '));
  expect(onClick.mock.calls).toEqual([[value[1]], [value[0]]]);

  screen.update(<TextView value={[{ text: 'Help' }]} onClick={onClick} />);
  screen.getByRole('link', { name: 'Help' });
  screen.update(<TextView value={value} />);
  expect(screen.queryByRole('link')).toBeNull();
});

test.each<[boolean, ViewStyle]>([
  [true, { borderTopStartRadius: 0, borderRadius: 8, justifyContent: undefined }],
  [false, { borderTopStartRadius: 8, borderTopEndRadius: 0, justifyContent: 'flex-end' }],
])('a message with leftAlign %p', (leftAlign, look) => {
  render(<ChatItemView leftAlign={leftAlign}>Tonight?</ChatItemView>);
  expect(screen.root).toHaveStyle(look);
});
