import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { TextInput } from 'react-native';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { focusedRef } from './focusedRef';
import { InputView } from './InputView';
import type { FieldHandle } from './types';

type Props = ComponentProps<typeof InputView>;

const field = (name = 'Name') => screen.getByTestId(`input-${name}`, { includeHiddenElements: true });
const type = (text: string, name?: string) => fireEvent.changeText(field(name), text);
const shown = (name?: string) => field(name).props.value as string;
const error = () => screen.queryByRole('alert')?.children[0];
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

/** Stands in for the platform, where one field alone has the focus. */
const platform = {
  focused: undefined as string | undefined,
  blur(event: object = {}) {
    const testID = this.focused;
    this.focused = undefined;
    if (testID) fireEvent(screen.getByTestId(testID), 'blur', { nativeEvent: event });
  },
  focus(testID = 'input-Name') {
    if (this.focused === testID) return;
    this.blur();
    this.focused = testID;
    fireEvent(screen.getByTestId(testID), 'focus', { nativeEvent: {} });
  },
};

beforeEach(() => {
  platform.focused = focusedRef.current = undefined;
  const { prototype } = TextInput as unknown as { prototype: { focus(): void; blur(): void } };
  jest.spyOn(prototype, 'blur').mockImplementation(() => platform.blur());
  jest.spyOn(prototype, 'focus').mockImplementation(function (this: { props: { testID: string } }) {
    platform.focus(this.props.testID);
  });
});

describe('the value', () => {
  /** Takes over what `keep` makes of a report, and draws the field anew with another handler each time. */
  const Screen = ({ start, keep, reports, ...props }: Props & Reporting) => {
    const [{ value }, setState] = useState({ value: start });
    return (
      <InputView
        {...props}
        label="Name"
        value={value}
        onChangeText={(text) => {
          reports.push(text);
          setState({ value: keep(text, value) });
        }}
      />
    );
  };
  interface Reporting {
    start: Props['value'];
    keep: (text: string, value: Props['value']) => Props['value'];
    reports: string[];
  }
  const upper = (text: string) => text.toUpperCase();

  test.each<[what: string, Omit<Reporting, 'reports'> & Props, atFirst: string[], reported: string[], left: string]>([
    ['is kept as it is', { start: 'a', keep: (text) => text }, [], ['ab'], 'ab'],
    ['is kept as a number', { start: 5, keep: Number }, [], ['ab'], 'ab'],
    ['is changed on its way', { start: 'a', keep: (text) => text, transformValue: upper }, [], ['AB'], 'AB'],
    ['is changed by the caller', { start: 'a', keep: upper }, [], ['ab', 'AB'], 'AB'],
    ['is cut to what it was', { start: 'a', keep: (text) => text.slice(0, 1) }, [], ['ab'], 'a'],
    [
      'goes back and forth',
      { start: 'a', keep: (text) => text.toLowerCase(), transformValue: upper },
      [],
      ['AB', 'AB'],
      'AB',
    ],
    ['is never given', { start: undefined, keep: () => undefined }, [''], ['ab'], 'ab'],
  ])('%s', (_what, props, atFirst, reported, left) => {
    const reports: string[] = [];
    render(<Screen {...props} reports={reports} />);
    expect(reports.splice(0)).toEqual(atFirst);
    platform.focus();
    type('ab');
    expect(shown()).toBe(reported.at(-1));
    wait(400);
    platform.blur();
    expect(shown()).toBe(left);
    expect(reports).toEqual(reported);
  });

  test('may come later than what is typed, whatever is drawn anew meanwhile', () => {
    const draw = (value: string) => <InputView label="Name" value={value} onChangeText={() => undefined} />;
    const { rerender } = render(draw('te'));
    platform.focus();
    type('tea');
    rerender(draw('te'));
    expect(shown()).toBe('tea');
    wait(400);
    platform.blur();
    rerender(draw('tea'));
    expect(shown()).toBe('tea');
  });

  test('the handle replaces the text without a report, and is handed out once', () => {
    const [onChangeText, verify] = [jest.fn(), jest.fn()];
    const handles: FieldHandle[] = [];
    const draw = (value: string) => (
      <InputView
        label="Name"
        value={value}
        validateOnInput
        verify={verify}
        onChangeText={(text) => onChangeText(text)}
        getRef={(handle) => handles.push(handle)}
      />
    );
    const { rerender } = render(draw('a'));
    act(() => expect(handles[0]!.setValue('b')).toBe('b'));
    rerender(draw('a'));
    expect(shown()).toBe('b');
    expect(onChangeText).not.toHaveBeenCalled();
    expect(verify).not.toHaveBeenCalled();
    expect(handles).toHaveLength(1);
    rerender(draw('c'));
    expect(shown()).toBe('c');
  });
});

describe('the error', () => {
  const verify = (text: string) => (text.length < 3 ? 'Too short' : '');
  const Form = (props: Props) => {
    const [value, setValue] = useState('');
    return <InputView label="Name" verify={verify} {...props} value={value} onChangeText={setValue} />;
  };

  test.each<[Props, typed: string | undefined, left: string | undefined]>([
    [{}, undefined, undefined],
    [{ validateOnInput: true }, 'Too short', 'Too short'],
    [{ validateOnBlur: true }, undefined, 'Too short'],
    [{ validateOnInput: true, validateOnBlur: true }, undefined, 'Too short'],
    [{ validateOnInput: true, verify: undefined }, undefined, undefined],
    [{ extError: 'Taken' }, 'Taken', 'Taken'],
    [{ extError: 'Taken', validateOnInput: true }, 'Too short', 'Too short'],
    [{ extError: 'Taken', validateOnBlur: true }, 'Taken', 'Too short'],
  ])('%j', (props, typed, left) => {
    render(<Form {...props} />);
    expect(error()).toBe(props.extError);
    platform.focus();
    type('ab');
    expect(error()).toBe(typed);
    wait(400);
    platform.blur();
    expect(error()).toBe(left);
    expect(field().props['aria-invalid']).toBe(Boolean(left));
  });

  test('of the caller goes with a valid text, and comes back when it is another one', () => {
    const { rerender } = render(<Form extError="Taken" validateOnInput />);
    type('abc');
    expect(error()).toBeUndefined();
    rerender(<Form extError="Taken, too" validateOnInput />);
    expect(error()).toBe('Taken, too');
    rerender(<Form validateOnInput />);
    expect(error()).toBeUndefined();
  });

  test('of an empty text is not shown before anybody has typed', () => {
    render(<InputView label="Name" validateOnInput verify={verify} />);
    expect(error()).toBeUndefined();
  });
});

describe('the focus', () => {
  const handlers = () => ({ onFocus: jest.fn(), onBlur: jest.fn(), verify: jest.fn(), validateOnBlur: true });

  test('moves on to another field as fast as the user, who types there', () => {
    const name = handlers();
    const typed = jest.fn();
    render(
      <>
        <InputView label="Name" value="" {...name} />
        <InputView label="Town" value="" onChangeText={typed} />
      </>,
    );
    platform.focus();
    wait(100);
    platform.focus('input-Town');
    wait(1000);
    expect(platform.focused).toBe('input-Town');
    expect(focusedRef.current?.props.label).toBe('Town');
    expect(name.onBlur).toHaveBeenCalledTimes(1);
    expect(name.verify).toHaveBeenCalledTimes(1);
    type('Falmouth', platform.focused!.slice(6));
    expect(typed).toHaveBeenCalledWith('Falmouth');
  });

  test('comes back when it goes early and nobody takes it', () => {
    const name = handlers();
    render(<InputView label="Name" value="" {...name} />);
    platform.focus();
    wait(100);
    platform.blur();
    wait(100);
    expect(platform.focused).toBe('input-Name');
    expect(name.onBlur).not.toHaveBeenCalled();
    expect(name.verify).not.toHaveBeenCalled();
    wait(300);
    platform.blur();
    wait(100);
    expect(platform.focused).toBeUndefined();
    expect(focusedRef.current).toBeUndefined();
    expect(name.onBlur).toHaveBeenCalledTimes(1);
  });

  test('is not fought for without end', () => {
    const onFocus = jest.fn(() => void setTimeout(() => platform.blur(), 10));
    render(<InputView label="Name" value="" onFocus={onFocus} />);
    platform.focus();
    wait(5000);
    expect(platform.focused).toBeUndefined();
    expect(onFocus.mock.calls.length).toBeLessThan(10);
  });

  test('goes at once to whatever the browser names, and not to a field that is gone', () => {
    const name = handlers();
    const { unmount } = render(<InputView label="Name" value="" {...name} />);
    platform.focus();
    platform.blur({ relatedTarget: 'a button' });
    expect(name.onBlur).toHaveBeenCalledTimes(1);
    platform.focus();
    platform.blur();
    const focus = jest.spyOn((TextInput as unknown as { prototype: { focus(): void } }).prototype, 'focus');
    focus.mockClear();
    unmount();
    wait(1000);
    expect(focus).not.toHaveBeenCalled();
  });

  test('is told and given up with `disableAutofocus`', () => {
    const name = handlers();
    render(<InputView label="Name" value="" {...name} disableAutofocus />);
    platform.focus();
    wait(1000);
    expect(platform.focused).toBeUndefined();
    expect(name.onFocus).toHaveBeenCalledTimes(1);
    expect(name.onBlur).not.toHaveBeenCalled();
  });

  test('is told to the views that make room for the keyboard', () => {
    render(<InputView placeholder="Name" value="" keyboardType="phone-pad" textContentType="telephoneNumber" />);
    platform.focus();
    expect(focusedRef.current).toEqual({
      props: {
        testID: 'input-Name',
        placeholder: 'Name',
        keyboardType: 'phone-pad',
        textContentType: 'telephoneNumber',
      },
    });
  });
});

test('clearing reports it and brings the focus back', () => {
  const [onChangeText, onClear] = [jest.fn(), jest.fn()];
  render(<InputView label="Name" value="Maren" clear onChangeText={onChangeText} onClear={onClear} />);
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  expect(onChangeText.mock.calls).toEqual([['']]);
  expect(onClear).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('button')).toBeNull();
  wait(100);
  expect(platform.focused).toBe('input-Name');
});

test('a studio may draw the label "light"', () => {
  const repository = fromCore(IConfigurationRepositoryType);
  const before = repository.configuration.value;
  repository.setConfiguration({ application: { theme: { layouts: { input: { label: { color: 'light' } } } } } });
  render(<InputView label="Name" />);
  expect(screen.getByText('Name', { includeHiddenElements: true })).toHaveStyle({ color: 'rgba(255, 255, 255, 1)' });
  screen.unmount();
  repository.setConfiguration(before);
});

test('a disabled field offers nothing and shows no focus', () => {
  const onFocus = jest.fn();
  render(<InputView label="Name" value="Maren" clear disabled editable={false} onFocus={onFocus} />);
  platform.focus();
  wait(400);
  expect(onFocus).not.toHaveBeenCalled();
  expect(screen.queryByRole('button')).toBeNull();
  expect(field()).toHaveStyle({ color: '#BFCCDA' });
  expect(screen.getByText('Name', { includeHiddenElements: true })).toHaveStyle({ color: 'rgba(191, 204, 218, 1)' });
});

test('a field that is not editable is pressed as a whole', () => {
  const onFocus = jest.fn();
  render(<InputView label="Day" value="Friday" clear editable={false} onFocus={onFocus} />);
  fireEvent.press(screen.getByRole('button', { name: 'Day Friday' }));
  expect(onFocus).toHaveBeenCalledTimes(1);
});
