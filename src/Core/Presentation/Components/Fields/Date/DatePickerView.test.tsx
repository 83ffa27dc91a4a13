/** @jest-environment ./scripts/jest/timeZone.js */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getNewTimeZone } from '#/Core/Frame/Dates/timeZone';
import { DatePickerView } from './DatePickerView';

declare const setTimeZone: (name: string) => void;

const field = () => screen.getByRole('button', { name: /^Day/ });
const month = () => screen.queryByRole('heading')?.children[0];
/** The last 1 that the calendar shows is that of the month after. */
const nextFirst = () => screen.getAllByText('1').at(-1)!;
const selected = () => screen.getAllByRole('button', { selected: true });

beforeEach(() => jest.setSystemTime(new Date(2027, 0, 31, 10, 15)));

test('a day of the month beside is picked at the time at which the field appeared, and the month stays', () => {
  const onChange = jest.fn();
  render(<DatePickerView label="Day" value={new Date(2027, 4, 14)} onChange={onChange} />);
  fireEvent.press(field());
  expect(month()).toBe('January 2027');
  for (const next of ['February 2027', 'March 2027']) {
    fireEvent.press(screen.getByRole('button', { name: 'Next month' }));
    expect(month()).toBe(next);
  }
  jest.setSystemTime(new Date(2027, 0, 31, 12));
  fireEvent.press(nextFirst());
  const picked = new Date(2027, 3, 1, 10, 15);
  expect(onChange.mock.calls).toEqual([[picked]]);
  expect(month()).toBeUndefined();
  expect(field()).toHaveAccessibleName(`Day ${picked.getFormatedDate()}`);

  fireEvent.press(field());
  expect(month()).toBe('March 2027');
  expect(selected()).toHaveLength(1);
  expect(selected()[0]).toContainElement(nextFirst());
});

test('a disabled field has no calendar', () => {
  render(<DatePickerView label="Day" disabled />);
  fireEvent.press(field());
  expect(month()).toBeUndefined();
});

test('the day of a record that is loaded late is shown, and that of the next one', () => {
  const [first, second] = [new Date(2027, 4, 14), new Date(2027, 5, 2)];
  const { rerender } = render(<DatePickerView label="Day" />);
  for (const value of [first, second]) {
    rerender(<DatePickerView label="Day" value={value} />);
    expect(field()).toHaveAccessibleName(`Day ${value.getFormatedDate()}`);
  }
  fireEvent.press(field());
  fireEvent.press(nextFirst());
  rerender(<DatePickerView label="Day" />);
  expect(field()).toHaveAccessibleName('Day');
});

test('a calendar that was open during a flight gives the day that is pressed', () => {
  setTimeZone('Europe/London');
  jest.setSystemTime(new Date(2027, 0, 14, 16));
  const onChange = jest.fn<void, [Date]>();
  render(<DatePickerView label="Day" onChange={onChange} />);
  fireEvent.press(field());
  // Where it is the next day already.
  setTimeZone('Asia/Tokyo');
  act(() => void getNewTimeZone().next('Asia/Tokyo'));
  fireEvent.press(screen.getByText('20'));
  expect(onChange.mock.calls[0]![0].getDate()).toBe(20);
});
