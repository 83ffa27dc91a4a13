import { render, screen } from '@testing-library/react-native';
import { Text, TextInput, View } from 'react-native';
import { findBareText } from './bareText';

const none: string[] = [];

test('finds a number that a condition left outside of a text', () => {
  render(<View>{none.length && <Text>rows</Text>}</View>);
  expect(findBareText(screen.toJSON())).toBe('0');
  screen.unmount();
});

test('accepts texts, nested texts and text fields', () => {
  render(
    <View>
      <Text>
        {none.length} of <Text>3</Text>
      </Text>
      <TextInput value="typed" />
    </View>,
  );
  expect(findBareText(screen.toJSON())).toBeUndefined();
});
