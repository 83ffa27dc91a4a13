import { useState } from 'react';
import type { AvailabilityConfig, AvailabilityDate, AvailabilityTimeslot, ChoiceItem } from '#/Book/types';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { API_URL } from '#/Platform/Device/environment';
import { AvailabilityComponent } from './AvailabilityComponent';

const membersOnly = {
  type: 'members_only',
  properties: {
    name: 'Members only',
    background_color: '#3c0e5b',
    text_color: '#ffffff',
    icon_url: `${API_URL}/files/icons/membership.png`,
    icon_color: '#ffffff',
  },
};

const price = (id: number, tag: string, more: Partial<ChoiceItem>): ChoiceItem => ({
  id,
  type: 'radio',
  tags: [tag],
  ...more,
});

/** Noon is taken, and the last hour belongs to the members. */
const makeTime =
  (day: number, isMember: boolean) =>
  (time: string, hour: number): AvailabilityTimeslot => {
    const available = hour !== 2;
    const isForMembers = hour === 4;
    const id = (day * 10 + hour) * 10;
    return {
      time,
      available,
      tags: isForMembers ? ['members_only'] : [],
      choices: [
        {
          choice_items: [
            price(id + 1, 'regular_price', {
              display_price: '£18.00',
              inactive: isForMembers || isMember,
              disabled: !available,
            }),
            price(id + 2, 'member_price', {
              display_price: '£12.00',
              description: hour === 1 ? 'Only two places' : undefined,
              disabled: !available,
            }),
          ],
        },
      ],
    };
  };

const makeDays = (isMember: boolean): AvailabilityDate[] =>
  Array.from({ length: 20 }, (_, day) => ({
    id: String(day),
    date: `2027-01-${day + 11}`,
    timeslots: ['9:00', '10:00', '12:00', '15:00', '17:00'].map(makeTime(day, isMember)),
  }));

/** Members pay as all others do in the first hour. */
function makeDaysWithOnePrice(): AvailabilityDate[] {
  const days = makeDays(false);
  for (const { timeslots } of days) timeslots![0]!.choices![0]!.choice_items!.pop();
  return days;
}

/** Keeps the picked time as the form does. */
function Picker({
  isMember = false,
  days = makeDays(isMember),
  held = 12,
  tags_details,
}: Pick<AvailabilityConfig, 'tags_details'> & { isMember?: boolean; days?: AvailabilityDate[]; held?: number }) {
  const [open, setOpen] = useState('0');
  const [value, setValue] = useState<unknown>([{ choice_items: [{ id: held }] }]);
  const config = { availabilities: days.map((date) => ({ ...date, selected: date.id === open })), tags_details };
  return (
    <AvailabilityComponent
      transactionId={1}
      value={value}
      valueText="Monday, 12 April 2027 at 10:00"
      onChange={setValue}
      viewModel={{
        viewData: { config, is_day_chosen: false, has_membership: isMember, error: '' },
        open: async () => undefined,
        onDatePress: async () => undefined,
        onAvailabilityPress: ({ id = '' }) => setOpen(id),
        onChoiceItemPress: async (item) => [{ choice_items: [item] }],
        navigateToMembership: async () => undefined,
        setSectionRef: () => undefined,
        onDismissError: () => undefined,
      }}
    />
  );
}

export const gallery: Gallery = {
  title: 'Booking times',
  states: {
    'for guests': () => <Picker />,
    'for members, with an hour of their own': () => <Picker isMember tags_details={[membersOnly]} />,
    'a first hour with one price': () => <Picker days={makeDaysWithOnePrice()} />,
    'a time of an unknown day': () => <Picker held={99} />,
    'no times': () => <Picker days={[]} />,
  },
};
