import { act, render, screen, within } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';
import { updateWindowSize } from '#/Core/Frame/Theme/screen';
import { AnimatedScrollView } from './AnimatedScrollView';
import { FooterFrame } from './FooterFrame';

const resize = (width: number, height: number) => act(() => updateWindowSize({ width, height }));

test('in the lowest windows a footer scrolls with the page, which keeps what is typed there', () => {
  resize(1280, 800);
  render(
    <FooterFrame footer={<Text>Next</Text>}>
      <FooterFrame footer={<Text>For members</Text>}>
        <AnimatedScrollView testID="page">
          <TextInput testID="field" />
          <AnimatedScrollView testID="list" />
        </AnimatedScrollView>
      </FooterFrame>
    </FooterFrame>,
  );
  const field = screen.getByTestId('field');
  const getFooters = (place: string) =>
    within(screen.getByTestId(place))
      .queryAllByText(/./)
      .map(({ children }) => children[0]);
  expect(getFooters('page')).toEqual([]);
  resize(320, 200);
  expect(getFooters('page')).toEqual(['For members', 'Next']);
  expect(getFooters('list')).toEqual([]);
  expect(screen.getAllByText('Next')).toHaveLength(1);
  expect(screen.getByTestId('field')).toBe(field);

  // A phone on which the customer begins to type.
  resize(390, 700);
  resize(390, 300);
  expect(getFooters('page')).toEqual([]);
});
