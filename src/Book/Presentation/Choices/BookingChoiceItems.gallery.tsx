import { useState } from 'react';
import { makeChoiceItemsVisible } from '#/Book/Data/Choices/choiceItems';
import type { BookingTransactionSettings, ChoiceItem } from '#/Book/types';
import { DarkGround, type Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { BookingChoiceItemsView } from './BookingChoiceItemsView';
import { extras, length, place, professionals, rows, tea } from './examples';

/** Keeps the answers as the screen does. */
function Form({ items, settings }: { items: ChoiceItem[]; settings?: BookingTransactionSettings }) {
  const [value, setValue] = useState(() => makeChoiceItemsVisible(structuredClone(items)));
  return <BookingChoiceItemsView value={value} settings={settings} onChange={setValue} />;
}

const asRadios = (group: ChoiceItem): ChoiceItem => ({
  ...group,
  choice_items: group.choice_items?.map((item) => ({ ...item, type: 'radio' })),
});

export const gallery: Gallery = {
  title: 'Booking questions',
  states: {
    'options with options': () => <Form items={[length]} />,
    'in the middle': () => <Form items={[length]} settings={{ disable_sidebar: true }} />,
    professionals: () => <Form items={[professionals]} />,
    'add-ons': () => <Form items={[extras]} />,
    'one add-on of several': () => <Form items={[asRadios(extras)]} />,
    'all kinds of rows': () => <Form items={[rows]} />,
    'how many of each': () => <Form items={[tea]} />,
    'with a picture': () => <Form items={[place]} />,
    'on dark ground': () => (
      <DarkGround>
        <Form items={[length, professionals]} />
      </DarkGround>
    ),
  },
};
