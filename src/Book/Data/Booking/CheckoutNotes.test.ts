/*
 * Drives `CheckoutNotes` over a stub that holds one list and, once `isFull` is set, refuses any
 * further list but still takes null.
 */
import type { IStorageDataSource } from '#/Core/Frame/Contracts/storage';
import { CheckoutNotes } from './CheckoutNotes';

const note = (id: number) => ({ id, at: 1 });

test('a device that stores nothing more keeps its notes in memory, and those alone', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  let stored: object[] | null = null;
  let isFull = false;
  const set = async (_key: string, value: object[] | null) => {
    if (isFull && value) throw new Error('The device is full');
    stored = value;
  };
  const notes = new CheckoutNotes({ get: async () => stored, set } as unknown as IStorageDataSource);
  const getIds = async () => (await notes.list()).map(({ id }) => id);

  await notes.keep(note(1));
  isFull = true;
  await notes.keep(note(2));
  expect(await getIds()).toEqual([1, 2]);
  // Another window has heard of the first one.
  stored = null;
  // Note 1 was in storage alone, so it goes when storage is emptied; note 2, refused by the full
  // device, lives on in memory.
  expect(await getIds()).toEqual([2]);
  await notes.drop(2);
  expect(await getIds()).toEqual([]);
});
