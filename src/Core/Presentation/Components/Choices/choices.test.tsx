import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { AccessibilityInfo, Text } from 'react-native';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import { ChoiceItemView } from './ChoiceItemView';
import { ChoiceView } from './ChoiceView';
import { massage } from './massage';

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const draw = (item: Partial<ChoiceItem>, props?: object) => (
  <ChoiceItemView value={{ id: 7, type: 'check', title: 'Music', ...item }} {...props} />
);
const scent = 'input-choice-item-Which scent do you like?';

describe.each([
  ['check', 'switch'],
  ['checkbox', 'checkbox'],
  ['select', 'radio'],
  ['radio', 'radio'],
])('an item of the type "%s"', (type, role) => {
  test.each([
    [undefined, 1],
    [0, 1],
    [1, 0],
  ])('with the value %p asks for %d, unless it is disabled', (value, next) => {
    const [onChange, onItemChange] = [jest.fn(), jest.fn()];
    const { rerender } = render(draw({ type, value }, { onChange, onItemChange }));
    const control = screen.getByRole(role, { name: 'Music', checked: value === 1 });
    expect(control.props.testID).toBe('choice-item-Music');
    fireEvent.press(control);
    expect(onChange.mock.calls).toEqual([[7, next]]);
    expect(onItemChange.mock.calls).toEqual([[{ id: 7, type, title: 'Music', value: next }]]);

    rerender(draw({ type, value, disabled: true }, { onChange }));
    fireEvent.press(screen.getByRole(role, { name: 'Music', disabled: true }));
    expect(onChange).toHaveBeenCalledTimes(1);
  });
});

test('a link in the words of a checkbox is pressed without it, all else in its row belongs to it', () => {
  const [onChange, read] = [jest.fn(), jest.fn()];
  const words = [
    <Text key="words">I agree to the </Text>,
    <Text key="link" role="link" onPress={read}>
      terms
    </Text>,
  ];
  render(draw({ type: 'checkbox', description: 'Not shown' }, { onChange, children: words }));
  expect(screen.queryByText('Not shown')).toBeNull();
  fireEvent.press(screen.getByRole('link'));
  expect([read.mock.calls.length, onChange.mock.calls.length]).toEqual([1, 0]);
  fireEvent.press(screen.getByText('I agree to the '));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Music' }));
  expect(onChange).toHaveBeenCalledTimes(2);
});

test('without a title the words of its description name a checkbox', () => {
  render(
    draw({ type: 'checkbox', title: '', description: 'I accept<br>the <a href="https://example.com">terms</a>.' }),
  );
  expect(screen.getByRole('checkbox', { name: 'I accept the terms.' })).toBeOnTheScreen();
});

describe('a change three levels deep reaches the caller as one copy', () => {
  const calm = massage.choice_items![0]!;
  const oil = calm.choice_items![0]!;
  const changed = {
    ...calm,
    choice_items: [{ ...oil, choice_items: [{ ...oil.choice_items![0], value: 'Lavender' }] }],
  };

  test('of an item', () => {
    const [onChange, onItemChange] = [jest.fn(), jest.fn()];
    render(<ChoiceItemView value={calm} onChange={onChange} onItemChange={onItemChange} />);
    fireEvent.changeText(screen.getByTestId(scent), 'Lavender');
    expect(onItemChange.mock.calls).toEqual([[changed]]);
    expect(onChange).not.toHaveBeenCalled();
  });

  test('of a group, with its own item as the one that has changed', () => {
    const onChange = jest.fn();
    render(<ChoiceView value={massage} onChange={onChange} />);
    fireEvent.changeText(screen.getByTestId(scent), 'Lavender');
    const items = [changed, ...massage.choice_items!.slice(1)];
    expect(onChange.mock.calls).toEqual([[{ ...massage, choice_items: items }, calm.id, 1]]);
  });
});

test('a change draws none of the items beside it anew, on whatever level', () => {
  const draws: number[] = [];
  const beside = (id: number): ChoiceItem => ({
    id,
    type: 'check',
    get title() {
      draws.push(id);
      return 'Music';
    },
  });
  const treatment = {
    id: 1,
    type: 'radio',
    value: 1,
    choice_items: [{ id: 2, type: 'text', title: 'Name' }, beside(3)],
  };
  const onChange = jest.fn();
  const group = (value: ComponentProps<typeof ChoiceView>['value']) => (
    <ChoiceView value={value} onChange={(changed) => onChange(changed)} />
  );
  render(group({ choice_items: [treatment, beside(4)] }));
  expect(draws).toEqual(expect.arrayContaining([3, 4]));
  draws.length = 0;
  fireEvent.changeText(screen.getByTestId('input-choice-item-'), 'Anna');
  screen.rerender(group(onChange.mock.lastCall![0]));
  expect(screen.getByTestId('input-choice-item-').props.value).toBe('Anna');
  expect(draws).toEqual([]);
});

test('nested items stand there from the mount on, and go once they have faded out', async () => {
  const nested = { choice_items: [{ id: 1, type: 'checkbox', title: 'Loud' }] };
  const loud = () => screen.queryByTestId('choice-item-Loud');
  const { rerender } = render(draw({ value: 1, ...nested }));
  expect(loud()).toBeVisible();
  rerender(draw({ value: 0, ...nested }));
  await wait(150);
  expect(loud()).toBeTruthy();
  await wait(100);
  expect(loud()).toBeNull();
  rerender(draw({ value: 1, ...nested }));
  expect(loud()).toBeTruthy();
});

test.each<[item: Partial<ChoiceItem>, shown: string, less: number | undefined, more: number | undefined]>([
  [{}, '0', -1, 1],
  [{ value: '2' }, '2', 1, 3],
  [{ value: 2, max_value: 3 }, '2', 1, 3],
  [{ value: 3, max_value: 3 }, '3', 2, undefined],
  [{ value: 0, min_value: 0 }, '0', undefined, 1],
  [{ min_value: 2 }, '0', undefined, 2],
  [{ value: 5, max_value: 3 }, '5', 3, undefined],
  [{ value: 2, disabled: true }, '2', undefined, undefined],
])('a stepper with %j', (item, shown, less, more) => {
  const onChange = jest.fn();
  render(draw({ type: 'stepper', title: 'Guests', ...item }, { onChange }));
  expect(screen.getByText(shown)).toBeTruthy();
  for (const [sign, name, next] of [
    ['minus', 'Less Guests', less],
    ['plus', 'More Guests', more],
  ] as const) {
    const button = screen.getByTestId(`choice-item-Guests-${sign}`);
    expect(button).toBe(screen.getByRole('button', { name, disabled: next === undefined }));
    onChange.mockClear();
    fireEvent.press(button);
    expect(onChange.mock.calls).toEqual(next === undefined ? [] : [[7, next]]);
  }
});

test('the new number of a stepper is read out, and not the one that it opens with', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const { rerender } = render(draw({ type: 'stepper', value: 2 }));
  rerender(draw({ type: 'stepper', value: 3 }));
  rerender(draw({ type: 'stepper', value: 3, title: 'Guests' }));
  expect(announce.mock.calls).toEqual([['3', expect.anything()]]);
});

describe('a text item', () => {
  const field = () => screen.getByTestId('input-choice-item-Gift');
  const customize = { label: 'Gift' };

  test.each([
    ['4', undefined, 'Minimum value is 5'],
    ['4', 'Five at least', 'Five at least'],
    ['5', undefined, undefined],
    ['', undefined, undefined],
  ])('that is left with "%s" where 5 is the least', async (value, validation_error_message, message) => {
    render(draw({ type: 'text', value, min_value: 5, customize: { ...customize, validation_error_message } }));
    fireEvent(field(), 'focus', { nativeEvent: {} });
    await wait(400);
    fireEvent(field(), 'blur', { nativeEvent: {} });
    await wait(100);
    expect(screen.queryByRole('alert')?.children[0]).toBe(message);
  });

  test('reports what is typed, and not what its caller puts into it', () => {
    const reports: unknown[] = [];
    let put!: (value: unknown) => void;
    const Screen = () => {
      const [value, setValue] = useState<unknown>();
      put = setValue;
      return draw(
        { type: 'text', value, customize },
        { onChange: (_: number, text: string) => void reports.push(text) },
      );
    };
    render(<Screen />);
    act(() => put('Tea'));
    expect(field().props.value).toBe('Tea');
    expect(reports).toEqual([]);
    fireEvent.changeText(field(), 'Teapot');
    expect(reports).toEqual(['Teapot']);
  });
});

test('a type that the kit does not know is left out with a warning', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const film = { id: 1, type: 'video' };
  render(<ChoiceView value={{ choice_items: [film, { id: 2, type: 'check', title: 'Music' }] }} />);
  expect(warn.mock.calls).toEqual([[`Their is no component for choice item ${JSON.stringify(film)}`]]);
  expect(screen.getByRole('switch')).toBeTruthy();
});
