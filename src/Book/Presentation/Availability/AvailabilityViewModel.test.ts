import { prepareTimes } from '#/Book/Domain/Process/times';
import type { AvailabilityConfig, ChoiceItem, User } from '#/Book/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AvailabilityViewModel } from './AvailabilityViewModel';

const price = (id: number, tag: string): ChoiceItem => ({ id, type: 'radio', tags: [tag] });
const timesOf = (...days: string[]): AvailabilityConfig => ({
  availabilities: days.map((date, day) => ({
    date,
    timeslots: [
      {
        time: '10:00',
        available: true,
        choices: [{ choice_items: [price(day * 10 + 1, 'regular_price'), price(day * 10 + 2, 'member_price')] }],
      },
    ],
  })),
});

const january = ['2027-01-11', '2027-01-12', '2027-01-14'];

async function open() {
  const times = new Observable<AvailabilityConfig>(prepareTimes(timesOf(...january), false));
  const getAvailabilityConfig = jest.fn().mockResolvedValue(times);
  const requireMembership = jest.fn();
  const navigateToMembership = jest.fn();
  const user = new Observable<User | null>(null);
  const viewModel = new AvailabilityViewModel(
    { getAvailabilityConfig, requireMembership },
    { navigateToMembership },
    { execute: async () => user },
  );
  const scrollToIndex = jest.fn();
  viewModel.setSectionRef({ scrollToIndex });
  await viewModel.open(7);
  return { viewModel, times, getAvailabilityConfig, requireMembership, user, scrollToIndex };
}

const openDay = ({ viewData }: AvailabilityViewModel) =>
  viewData.config?.availabilities?.filter(({ selected }) => selected).map(({ date }) => date);

test('a day that is there opens at once, any other with the month that it begins', async () => {
  const { viewModel, times, getAvailabilityConfig, scrollToIndex } = await open();
  await viewModel.onDatePress(7, new Date(2027, 0, 14, 23, 59));
  expect(openDay(viewModel)).toEqual(['2027-01-14']);
  expect(scrollToIndex).toHaveBeenLastCalledWith(2);
  expect(getAvailabilityConfig).toHaveBeenCalledTimes(1);
  expect(viewModel.viewData.asked_day).toBe('2027-01-14');

  const from = new Date(2027, 1, 20);
  getAvailabilityConfig.mockImplementation(async () => times.next(prepareTimes(timesOf('2027-02-22'), false)));
  await viewModel.onDatePress(7, from);
  expect(getAvailabilityConfig).toHaveBeenLastCalledWith({ booking_transaction_id: 7, from });
  expect(openDay(viewModel)).toEqual(['2027-02-22']);
  expect(viewModel.viewData).toMatchObject({ is_day_chosen: true, asked_day: '2027-02-20' });
  viewModel.onAvailabilityPress(viewModel.viewData.config!.availabilities![0]!);
  expect(viewModel.viewData.asked_day).toBeUndefined();
});

test('a day that the customer has chosen stays open also without a free time', async () => {
  const { viewModel, times, getAvailabilityConfig } = await open();
  expect(viewModel.viewData.is_day_chosen).toBe(false);
  const february = timesOf('2027-02-20', '2027-02-22');
  february.availabilities![0]!.timeslots = [];
  getAvailabilityConfig.mockImplementation(async () => times.next(prepareTimes(february, false)));
  await viewModel.onDatePress(7, new Date(2027, 1, 20));
  expect(openDay(viewModel)).toEqual(['2027-02-20']);
});

test('what cannot be loaded is told, leaves the times as they are, and is asked for again', async () => {
  const { viewModel, getAvailabilityConfig } = await open();
  getAvailabilityConfig.mockRejectedValueOnce(new Error('No connection'));
  await viewModel.onDatePress(7, new Date(2027, 1, 20));
  expect(viewModel.viewData).toMatchObject({ error: 'No connection', asked_day: undefined });
  expect(openDay(viewModel)).toEqual(['2027-01-11']);
  await viewModel.onDatePress(7, new Date(2027, 1, 20));
  expect(viewModel.viewData.error).toBe('');
  expect(getAvailabilityConfig).toHaveBeenCalledTimes(3);
});

test("a member's price is picked once the customer may have it, any other at once", async () => {
  const { viewModel, requireMembership } = await open();
  const picked = (id: number) => [{ choice_items: [expect.objectContaining({ id, value: 1 })] }];
  expect(await viewModel.onChoiceItemPress(price(11, 'regular_price'))).toEqual(picked(11));
  expect(requireMembership).not.toHaveBeenCalled();

  requireMembership.mockResolvedValueOnce(false);
  expect(await viewModel.onChoiceItemPress(price(12, 'member_price'))).toBeUndefined();
  requireMembership.mockResolvedValueOnce(true);
  expect(await viewModel.onChoiceItemPress(price(12, 'member_price'))).toEqual(picked(12));
  requireMembership.mockRejectedValueOnce(new Error('Transaction is missing!'));
  expect(await viewModel.onChoiceItemPress(price(12, 'member_price'))).toBeUndefined();
  expect(viewModel.viewData.error).toBe('Transaction is missing!');
});

test('times show once they are prepared for the customer, and go with the customer', async () => {
  const { viewModel, times, user } = await open();
  user.next({ membership: {} });
  expect(viewModel.viewData.has_membership).toBe(true);
  times.next(timesOf('2027-01-13'));
  expect(openDay(viewModel)).toEqual(['2027-01-11']);
  times.next({});
  expect(viewModel.viewData.config).toEqual({});
});
