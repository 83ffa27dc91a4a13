import { parseNumberToString } from './parseNumberToString';

test('numbers at any depth become texts, in a copy', () => {
  const onPress = () => undefined;
  const event = { id: 1, list: [2, 'a', null], nested: { price: 3.5, none: 0 }, empty: '', paid: true, onPress };
  expect(parseNumberToString(event)).toEqual({
    id: '1',
    list: ['2', 'a', null],
    nested: { price: '3.5', none: '0' },
    empty: '',
    paid: true,
    onPress,
  });
  expect(event.nested.price).toBe(3.5);
});
