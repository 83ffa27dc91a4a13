import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useEffect, useState } from 'react';
import { ActionSheetIOS, Text } from 'react-native';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import { updateWindowSize } from '#/Core/Frame/Theme/screen';
import { ActionSheetProviderView } from '#/Core/Presentation/Navigation/Navigator/ActionSheetProviderView';
import { SelectView } from './SelectView';
import { useInteractionsSheet } from './useInteractionsSheet';

type Props = Partial<ComponentProps<typeof SelectView>>;

const onSelect = jest.fn();
const onMount = jest.fn();

/** Keeps the value as a screen does. */
function Page(props: Props) {
  const [value, setValue] = useState('Canal');
  useEffect(onMount, []);
  const select = (item: string) => {
    onSelect(item);
    setValue(item);
  };
  const values = ['Garden', 'Canal', 'Attic'];
  return (
    <SelectView
      label="Room"
      values={values}
      getKey={String}
      getItem={String}
      {...props}
      value={value}
      onSelect={select}
    />
  );
}

function draw(width: number, props?: Props): void {
  act(() => {
    updateWindowSize({ width, height: 800 });
    jest.advanceTimersByTime(100);
  });
  render(<Page {...props} />, { wrapper: ActionSheetProviderView });
}

const press = () => fireEvent.press(screen.getByRole('button', { name: /^Room/ }));
const isOpen = () => screen.queryByRole('button', { name: /^Room/, expanded: true }) !== null;

/** The system's own sheet: what it offers, and its answer. */
const sheet = jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockImplementation();
const offered = () => sheet.mock.lastCall![0];
const answer = (index: number) => act(() => sheet.mock.lastCall![1](index));

beforeEach(() => jest.clearAllMocks());

test('a wide window lists the items at the field', () => {
  draw(576);
  press();
  expect(isOpen()).toBe(true);
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Canal');
  fireEvent.press(screen.getByText('Attic'));
  expect(onSelect.mock.calls).toEqual([['Attic']]);
  expect([isOpen(), screen.queryByRole('radio')]).toEqual([false, null]);
  expect(sheet).not.toHaveBeenCalled();
});

test('a narrow one leaves that to the sheet, which can be dismissed and opened again', () => {
  draw(575);
  press();
  expect(offered()).toMatchObject({ options: ['Cancel', 'Garden', 'Canal', 'Attic'], cancelButtonIndex: 0 });
  expect([isOpen(), screen.queryByRole('radio')]).toEqual([true, null]);
  answer(0);
  expect(isOpen()).toBe(false);
  expect(onSelect).not.toHaveBeenCalled();

  press();
  expect(sheet).toHaveBeenCalledTimes(2);
  answer(3);
  expect(onSelect.mock.calls).toEqual([['Attic']]);
  expect(isOpen()).toBe(false);
  // What lies below the first sheet is not drawn from the beginning.
  expect(onMount).toHaveBeenCalledTimes(1);
});

test('what is picked from the sheet goes to the screen as it is by then', () => {
  updateWindowSize({ width: 575, height: 800 });
  const [before, now] = [jest.fn(), jest.fn()];
  const select = (pick: (item: string) => void) => (
    <SelectView label="Room" values={['Attic']} getKey={String} getItem={String} onSelect={pick} />
  );
  render(select(before), { wrapper: ActionSheetProviderView });
  press();
  screen.rerender(select(now));
  answer(1);
  expect([before.mock.calls, now.mock.calls]).toEqual([[], [['Attic']]]);
});

test('screen readers find one element, the whole field', () => {
  draw(576);
  const found = screen.root.findAll(({ type, props }) => String(type) === 'View' && props.accessible);
  expect(found).toHaveLength(1);
  expect(found[0]).toHaveAccessibleName('Room Canal');
});

test('a disabled one offers nothing', () => {
  draw(576, { disabled: true });
  press();
  expect([isOpen(), screen.queryByRole('radio')]).toEqual([false, null]);
});

test('a locked value that is there to be read is not pale', () => {
  const disabledStyle = { color: '#4f657e' };
  const look = () => screen.getByText('Canal', { includeHiddenElements: true });
  draw(576, { disabled: true });
  expect(look()).toHaveStyle({ opacity: 0.4 });
  screen.rerender(<Page disabled disabledStyle={disabledStyle} />);
  expect(look()).toHaveStyle({ ...disabledStyle, opacity: 1 });
});

test('a sheet of interactions leads to the next one, and tells nothing once its view has gone', () => {
  const onPress = jest.fn();
  function Opener() {
    const { showInteractionsSheet } = useInteractionsSheet();
    const open = (...interactions: Interaction[]) => showInteractionsSheet({ interactions, cancelKey: 'back' });
    const next = [
      { action: 'call', onPress },
      { action: 'back', text: 'Back' },
    ];
    return <Text onPress={() => open({ action: 'more', text: '', onPress: () => open(...next) })}>Open</Text>;
  }
  render(<Opener />, { wrapper: ActionSheetProviderView });
  fireEvent.press(screen.getByText('Open'));
  expect(offered()).toMatchObject({ options: ['more'], cancelButtonIndex: undefined });
  answer(0);
  expect(offered()).toMatchObject({ options: ['call', 'Back'], cancelButtonIndex: 1 });
  screen.update(<></>);
  answer(0);
  expect(onPress).not.toHaveBeenCalled();
});
