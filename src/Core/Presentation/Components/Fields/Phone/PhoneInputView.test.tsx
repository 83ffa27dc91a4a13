import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { Application } from '#/Core/Frame/Application/Application';
import { ILocalizationRepositoryType } from '#/Core/Frame/Contracts/localization';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';
import { PhoneInputView } from './PhoneInputView';

type Props = ComponentProps<typeof PhoneInputView>;

/** Keeps the number as a screen does. */
const Screen = ({ value: start, onChangeText, ...props }: Props) => {
  const [value, setValue] = useState(start);
  const keep = (number: string) => {
    onChangeText?.(number);
    setValue(number);
  };
  return <PhoneInputView label="Phone" {...props} value={value} onChangeText={keep} />;
};

const field = () => screen.getByTestId('input-Phone');
const dialCode = () => screen.getByRole('button', { name: /^Phone .*\+/ });
const shown = () => [dialCode().props.accessibilityLabel, field().props.value];
const search = (text: string) => fireEvent.changeText(screen.getByTestId('input-Select country'), text);
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

test('it reports what is typed, and nothing that comes from its caller', () => {
  const report = jest.fn();
  const draw = (props: Props) => <PhoneInputView label="Phone" onChangeText={report} {...props} />;
  const { rerender } = render(draw({}));
  rerender(draw({ code: 'GB' }));
  expect(shown()).toEqual(['Phone United Kingdom +44', '']);
  rerender(draw({ code: 'GB', value: '+49301234' }));
  expect(shown()).toEqual(['Phone Germany +49', '301234']);
  expect(report).not.toHaveBeenCalled();
  fireEvent.changeText(field(), '3012345');
  expect(report.mock.calls).toEqual([['+493012345']]);
});

test('its country is named after the field, and not after an example of a number', () => {
  render(<PhoneInputView aria-label="Phone number" placeholder="0121 234 5678" code="GB" />);
  expect(screen.getByRole('button')).toHaveAccessibleName('Phone number United Kingdom +44');
});

test('digits that were typed stay when the country of the business arrives late', () => {
  const { rerender } = render(<PhoneInputView label="Phone" />);
  fireEvent.changeText(field(), '415');
  rerender(<PhoneInputView label="Phone" code="GB" />);
  expect(shown()).toEqual(['Phone United States +1', '415']);
});

test('a field that comes back shows the number as it was typed', () => {
  const onType = jest.fn();
  const { unmount } = render(<Screen code="GB" onType={onType} />);
  fireEvent.changeText(field(), '020 7946 0123');
  unmount();
  const [typed] = onType.mock.lastCall!;
  const { rerender } = render(<PhoneInputView label="Phone" value="+442079460123" typed={typed} />);
  expect(shown()).toEqual(['Phone United Kingdom +44', '020 7946 0123']);
  rerender(<PhoneInputView label="Phone" value="+49301234" typed={typed} />);
  expect(shown()).toEqual(['Phone Germany +49', '301234']);
});

test('a whole number that is pasted over its own digits leaves these alone', () => {
  const report = jest.fn();
  render(<Screen value="+447700900123" onChangeText={report} />);
  fireEvent.changeText(field(), '+447700900123');
  expect(shown()).toEqual(['Phone United Kingdom +44', '7700900123']);
  expect(report.mock.calls).toEqual([['+447700900123']]);
});

test('a country is found by its name or dial code, and picked', () => {
  render(<Screen value="+447700" />);
  fireEvent.press(dialCode());
  search('qq');
  expect(screen.getByText('No results found!')).toBeTruthy();
  search('GERMANY ');
  expect(screen.getByText('Germany')).toBeTruthy();
  search('+49');
  fireEvent.press(screen.getByText('Germany'));
  wait(190);
  expect(screen.queryByText('Germany')).toBeTruthy();
  wait(20);
  expect(screen.queryByText('Germany')).toBeNull();
  expect(shown()).toEqual(['Phone Germany +49', '7700']);
});

test('a country has its name in the chosen language, and is found by that and by the English one', () => {
  const languages = Application.providers.getProvider(CoreConfig.provider)!.resolveSync(ILocalizationRepositoryType)!;
  void languages.setLanguage('de');
  render(<Screen value="+43" />);
  expect(shown()).toEqual(['Phone Österreich +43', '']);
  fireEvent.press(dialCode());
  for (const text of ['Öster', 'oster', 'Austria', '+43']) {
    search(text);
    expect(screen.getByText('Österreich')).toBeTruthy();
  }
  void languages.setLanguage('en');
});

test('a disabled field opens no list', () => {
  render(<Screen disabled />);
  fireEvent.press(dialCode());
  expect(screen.queryByText('Germany')).toBeNull();
  expect(dialCode()).toHaveStyle({ opacity: 0.4 });
});
