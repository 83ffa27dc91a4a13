import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { BookConfig } from '#/Book/BookConfig';
import { makeChoiceItemsVisible } from '#/Book/Data/Choices/choiceItems';
import { IUploadImageUseCaseType } from '#/Book/Domain/Questions/types';
import type { ChoiceItem, Id } from '#/Book/types';
import { setTestProvider } from '#/Core/Frame/Application/testProvider';
import { asClass } from '#/Core/Frame/Container/asClass';
import type { UploadedFile } from '#/Core/Frame/Contracts/server';
import { IUploadFileButtonViewModelType } from '../Attachments/types';
import { UploadFileButtonViewModel } from '../Attachments/UploadFileButtonViewModel';
import { BookingChoiceItemsView } from './BookingChoiceItemsView';
import { length, tea } from './examples';

const knee = { token: 'knee', url: 'knee.jpg' };
let arrive: (files: UploadedFile[]) => void;
const execute = () => new Promise((resolve) => (arrive = resolve));

setTestProvider(BookConfig, (provider) => {
  provider.bind(IUploadImageUseCaseType).with(() => asClass({ execute }));
  provider.bind(IUploadFileButtonViewModelType).with(() => UploadFileButtonViewModel);
});

const onChange = jest.fn();
const getAnswers = (): ChoiceItem[] => onChange.mock.lastCall[0][0].choice_items;
beforeEach(() => onChange.mockClear());

/** Keeps the answers as the screen does. */
function Screen({ questions, booking = 1 }: { questions: ChoiceItem[]; booking?: Id }) {
  const [value, setValue] = useState(() => makeChoiceItemsVisible(structuredClone(questions)));
  onChange.mockImplementation(setValue);
  return <BookingChoiceItemsView value={value} transactionId={booking} onChange={onChange} />;
}

const pass = () => act(() => jest.advanceTimersByTimeAsync(500));
const radio = (name: string, checked: boolean) => screen.getByRole('radio', { name, checked });

test('an answer takes the place of the others together with what belonged to it', async () => {
  render(<Screen questions={[length]} />);
  await pass();
  expect(screen.queryByText('With a foot bath before')).toBeNull();
  fireEvent.press(screen.getByText('90 minutes'));
  await pass();
  radio('90 minutes', true);
  radio('60 minutes', false);
  expect(screen.queryByText('Back and neck')).toBeNull();
  fireEvent.press(screen.getByText('With a foot bath before'));
  fireEvent.press(screen.getByText('90 minutes'));
  expect(getAnswers()[1]).toMatchObject({ value: 1, choice_items: [{ value: 1 }] });
});

test('a text gives way to an option, and the other way round nothing is taken away', async () => {
  const options: ChoiceItem[] = [
    { id: 1, type: 'radio', title: 'Nothing hurts', value: 1 },
    { id: 2, type: 'text_field', title: 'It hurts here', value: 0 },
  ];
  render(<Screen questions={options} />);
  await pass();
  const field = screen.getByLabelText('It hurts here');
  expect(field).toHaveProp('value', '');
  fireEvent.changeText(field, 'Left knee');
  radio('Nothing hurts', true);
  fireEvent.press(screen.getByText('Nothing hurts'));
  await pass();
  expect(field).toHaveProp('value', '');
  expect(onChange).toHaveBeenCalledTimes(2);
});

test('what the studio tells of an answer can be read without giving it', async () => {
  render(<Screen questions={[length]} />);
  await pass();
  fireEvent.press(screen.getByRole('button', { name: 'Information: From head to toe' }));
  expect(screen.getByText(/no time/)).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  await pass();
  radio('From head to toe', false);
});

const photos: ChoiceItem = {
  id: 1015,
  type: 'default',
  choice_items: [
    { id: '7', type: 'attachment' },
    { id: 8, type: 'check', title: 'It hurts', value: 0 },
  ],
};

test('a photo joins the answers that were given while it was on its way', async () => {
  render(<Screen questions={[photos]} />);
  await pass();
  fireEvent.press(screen.getByRole('button', { name: 'Choose files' }));
  fireEvent.press(screen.getByRole('switch', { name: 'It hurts' }));
  arrive([knee]);
  await pass();
  expect(getAnswers()).toMatchObject([{ value: [knee] }, { value: 1 }]);
  expect(screen.getByText('1/10 Uploaded')).toBeOnTheScreen();
});

test('a photo for one booking stays out of the next, which asks the same', async () => {
  const { rerender } = render(<Screen questions={[photos]} />);
  await pass();
  fireEvent.press(screen.getByRole('button', { name: 'Choose files' }));
  rerender(<Screen questions={[photos]} booking={2} />);
  arrive([knee]);
  await pass();
  expect(onChange).not.toHaveBeenCalled();
  expect(screen.getByText('0/10 Uploaded')).toBeOnTheScreen();
});

test('one of several is taken out again', async () => {
  render(<Screen questions={[tea]} />);
  await pass();
  fireEvent.press(screen.getByRole('button', { name: 'Remove: Ginger tea' }));
  expect(getAnswers().map(({ value }) => value)).toEqual([0, 1, undefined]);
  expect(screen.queryByText('Ginger tea')).toBeNull();
});
