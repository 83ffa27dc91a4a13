import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { BookConfig } from '#/Book/BookConfig';
import type { AvailabilityConfig, ChoiceItem } from '#/Book/types';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { setTestProvider } from '#/Core/Frame/Application/testProvider';
import { asClass } from '#/Core/Frame/Container/asClass';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { AvailabilityComponent } from './AvailabilityComponent';
import { IAvailabilityViewModelType, type IAvailabilityViewModel } from './types';

const makeTime = (time: string, id: number) => {
  const price: ChoiceItem = { id, type: 'radio', display_price: '£60.00' };
  return { time, available: true, choices: [{ choice_items: [price] }] };
};
const timeslots = [makeTime('10:00', 1), makeTime('11:00', 2), makeTime('12:00', 3)];
const config: AvailabilityConfig = { availabilities: [{ id: '0', date: '2027-02-01', selected: true, timeslots }] };

/** Each time names its day. */
const [ten, eleven] = ['10:00, £60.00, Monday, February 1', '11:00, £60.00, Monday, February 1'];

const viewModel: IAvailabilityViewModel = {
  viewData: { config, is_day_chosen: false, has_membership: false, error: '' },
  open: jest.fn().mockResolvedValue(undefined),
  onDatePress: jest.fn().mockResolvedValue(undefined),
  onAvailabilityPress: jest.fn(),
  onChoiceItemPress: async (price) => [{ choice_items: [price] }],
  navigateToMembership: jest.fn().mockResolvedValue(undefined),
  setSectionRef: jest.fn(),
  onDismissError: jest.fn(),
};

setTestProvider(BookConfig, (provider) => {
  provider.bind(IAvailabilityViewModelType).with(() => asClass(viewModel));
});

const pass = () => act(() => jest.advanceTimersByTimeAsync(500));

test('the time that the booking holds is marked, also when another could not be saved', async () => {
  const save = jest.fn().mockReturnValueOnce(false).mockReturnValue(true);
  let loading = 0;
  const Host = () => {
    // A link or a route may have made a text of it.
    const [value, setValue] = useState<unknown>([{ choice_items: [{ id: '1' }] }]);
    return (
      <AvailabilityComponent
        transactionId={7}
        value={value}
        onLoadingStart={() => (loading += 1)}
        onLoadingEnd={() => (loading -= 1)}
        onChange={(choice) => save(choice) && setValue(choice)}
      />
    );
  };
  render(<Host />);
  await pass();
  for (const picked of [ten, eleven]) {
    fireEvent.press(screen.getByRole('radio', { name: eleven }));
    await pass();
    expect(screen.getByRole('radio', { name: picked, checked: true })).toBeOnTheScreen();
  }
  fireEvent.press(screen.getByRole('radio', { name: eleven }));
  await pass();
  expect(save).toHaveBeenCalledTimes(2);
  expect(loading).toBe(0);
});

test('the badge of a time can be read where the server writes an empty colour', async () => {
  const tags_details = [{ type: 'quiet', properties: { name: 'Quiet hour', text_color: '' } }];
  const day = { id: '0', date: '2027-02-01', selected: true, timeslots: [{ ...timeslots[0]!, tags: ['quiet'] }] };
  const viewData = { ...viewModel.viewData, config: { availabilities: [day], tags_details } };
  render(<AvailabilityComponent transactionId={7} viewModel={{ ...viewModel, viewData }} />);
  await pass();
  expect(screen.getByText('Quiet hour')).not.toHaveStyle({ color: '' });
});

test('a press draws the two times that change, and another language draws all', async () => {
  const Host = () => {
    const [value, setValue] = useState<unknown>([{ choice_items: [{ id: 1 }] }]);
    return <AvailabilityComponent transactionId={7} value={value} onChange={setValue} />;
  };
  render(<Host />);
  await pass();
  // What is not drawn anew keeps its record.
  const draw = () => screen.getAllByRole('radio').map(({ props }) => props);
  const before = draw();
  fireEvent.press(screen.getByRole('radio', { name: eleven }));
  await pass();
  const drawn = draw().filter((props) => !before.includes(props));
  expect(drawn.map((props) => props.accessibilityLabel)).toEqual([ten, eleven]);

  const { configuration } = fromCore(IConfigurationRepositoryType);
  const english = configuration.value;
  act(() => void configuration.next({ ...english, application: { settings: { locale: 'fr_FR' } } }));
  expect(screen.getByText('FÉVR.')).toBeOnTheScreen();
  act(() => void configuration.next(english));
});

test('"Next" waits on another day than that of the picked time, but not for a time that is in no list', async () => {
  const holdNext = jest.fn();
  const draw = (held: number, is_day_chosen: boolean, shown = config) => (
    <AvailabilityComponent
      transactionId={7}
      value={[{ choice_items: [{ id: held }] }]}
      valueText="12 May at 10:00"
      holdNext={holdNext}
      viewModel={{ ...viewModel, viewData: { ...viewModel.viewData, config: shown, is_day_chosen } }}
    />
  );
  render(draw(9, false));
  expect(screen.getByText('12 May at 10:00')).toBeOnTheScreen();
  expect(holdNext).not.toHaveBeenCalled();
  screen.rerender(draw(9, true));
  expect(screen.queryByText('12 May at 10:00')).toBeNull();
  expect(holdNext.mock.calls).toEqual([[true]]);
  screen.rerender(draw(2, true));
  expect(holdNext.mock.calls).toEqual([[true], [false]]);
  screen.rerender(draw(2, true, {}));
  expect(holdNext).toHaveBeenLastCalledWith(true);
  await pass();
});

test('customers who do not see the days are told which one the calendar has opened', () => {
  const tell = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReturnValue();
  // The calendar closes meanwhile, and the focus moves.
  const whole = { priority: 'high' };
  const draw = (asked_day?: string, shown = config) => (
    <AvailabilityComponent
      transactionId={7}
      viewModel={{ ...viewModel, viewData: { ...viewModel.viewData, config: shown, asked_day } }}
    />
  );
  render(draw());
  expect(tell).not.toHaveBeenCalled();
  screen.rerender(draw('2027-02-01'));
  expect(tell).toHaveBeenLastCalledWith('Monday, February 1', whole);
  screen.rerender(draw('2027-01-31'));
  expect(tell).toHaveBeenLastCalledWith('Next open day: Monday, February 1', whole);
  screen.rerender(draw('2027-01-31', {}));
  expect(tell).toHaveBeenLastCalledWith(expect.stringMatching(/^No free times/), whole);
});

test.each([
  ['Next month', new Date(2027, 0, 31), 'Feb'],
  ['Previous month', new Date(2027, 2, 31), 'Feb'],
])('"%s" passes over no month', async (name, now, month) => {
  jest.setSystemTime(now);
  render(<AvailabilityComponent transactionId={7} />);
  await pass();
  fireEvent.press(screen.getByRole('button', { name: 'February' }));
  fireEvent.press(screen.getByRole('button', { name }));
  expect(screen.getByRole('heading', { name: new RegExp(`^${month}\\w+ 2027$`) })).toBeOnTheScreen();
});

test('what costs members the same has no column for them', () => {
  const { choices, ...time } = timeslots[0]!;
  const twoPrices = [...choices, ...makeTime('10:00', 4).choices];
  const draw = (prices: typeof choices) => {
    const shown = { availabilities: [{ ...config.availabilities![0]!, timeslots: [{ ...time, choices: prices }] }] };
    return (
      <AvailabilityComponent
        transactionId={7}
        viewModel={{ ...viewModel, viewData: { ...viewModel.viewData, config: shown } }}
      />
    );
  };
  render(draw(twoPrices));
  expect(screen.getByRole('button', { name: 'Membership club' })).toBeOnTheScreen();
  screen.rerender(draw(choices));
  expect(screen.queryByText('Membership club')).toBeNull();
});

test('where another calendar is in use a day stands below the month that it is counted in', async () => {
  Date.locale = 'fa-IR';
  render(<AvailabilityComponent transactionId={7} />);
  await pass();
  expect(screen.getByRole('radio', { name: /فوریه/ })).toHaveTextContent('فوریه1');
  expect(screen.getByRole('button', { name: 'فوریه' })).toHaveTextContent(/فوریه/);
  Date.locale = undefined;
});
