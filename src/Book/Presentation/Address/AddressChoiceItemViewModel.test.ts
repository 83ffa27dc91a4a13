import type { Address } from '#/Book/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AddressChoiceItemViewModel } from './AddressChoiceItemViewModel';

const lines = (address_line_one: string, postcode: string) => ({ address_line_one, address_line_two: '', postcode });
const home: Address = { id: 11, ...lines('14 Lamb Street', 'E1 6AN'), default: true };
const work: Address = { id: 12, ...lines('2 Canal Reach', 'N1 9GU'), default: false };
const found = { id: 11, ...lines('90 Tanner Street', 'SE1 7PB') };

/** The account, which changes what it is given with an id and adds what has none. */
function open(saved: Address[]) {
  const account = new Observable({ addresses: saved });
  const save = jest.fn(async (address: Partial<Address>) => {
    const { addresses } = account.value;
    const isKnown = addresses.some(({ id }) => id === address.id);
    const changed = addresses.map((one) => (one.id === address.id ? { ...one, ...address } : one));
    account.next({ addresses: isKnown ? changed : [...changed, { ...home, ...address, id: 13, default: false }] });
    return account;
  });
  return { save, picker: new AddressChoiceItemViewModel({ execute: async () => saved }, { execute: save }) };
}

test.each<[string, Address[], Partial<Address> | undefined, Partial<Address>, marks: boolean[]]>([
  ['the one that the booking holds', [home, work], lines('2 Canal Reach', 'N1 9GU'), work, [false, true]],
  ["the account's default where no postcode is known", [home, work], undefined, home, [true, false]],
  ['the one that lies where they have typed a postcode', [home, work], { postcode: 'n19gu' }, work, [false, true]],
  ['an empty form where none lies there', [home, work], { postcode: 'N1' }, { postcode: 'N1' }, [false, false]],
  ['one that was found by its postcode, and is offered, too', [home], found, found, [true, false]],
  ['what is typed where none is saved', [], { postcode: 'N1 9GU' }, { postcode: 'N1 9GU' }, []],
])('the customer begins with %s', async (_, saved, held, chosen, marks) => {
  const { picker } = open(saved);
  await picker.load(held);
  const { address_line_one = '', postcode } = chosen;
  expect(picker.chosen).toMatchObject({ address_line_one, postcode });
  expect(picker.viewData.values.map((address) => address.default)).toEqual(marks);
  expect(picker.viewData.visible).toBe(!marks.includes(true));
});

test('an address that is typed counts at once, one that is edited only if it is the chosen one', async () => {
  const { picker } = open([home, work]);
  await picker.load();
  picker.expand();
  expect(picker.chosen).toMatchObject({ id: 11 });
  picker.onChangeAddressLineOne('90 Tanner Street');
  expect(picker.chosen).toMatchObject({ address_line_one: '90 Tanner Street' });
  picker.edit(work);
  picker.onChangeAddressLineOne('4 Canal Reach');
  expect(picker.chosen).toMatchObject({ id: 11 });
  await picker.save();
  expect(picker.chosen).toMatchObject({ id: 11 });
  expect(picker.viewData.values[1]).toMatchObject({ id: 12, address_line_one: '4 Canal Reach' });
});

test('an address that is typed and given up is not booked, also where the account prefers none', async () => {
  const { picker, save } = open([work]);
  await picker.load({ postcode: 'E1 6AN' });
  picker.expand();
  picker.onChangeAddressLineOne('90 Tanner Street');
  picker.collapse();
  expect(picker.chosen).toEqual({ postcode: 'E1 6AN' });
  // Where the studio has to know the place the form is open again.
  save.mockRejectedValueOnce(new Error('Please enter the street.'));
  await expect(picker.confirm(true)).rejects.toThrow('Please enter the street.');
  expect(picker.viewData).toMatchObject({ visible: true, postcode: 'E1 6AN' });
});

test.each<[string, Address[], edited: Address | undefined, street: string, Partial<Address>, saves: number]>([
  ['a new address', [home], undefined, '90 Tanner Street', { id: 13, address_line_one: '90 Tanner Street' }, 1],
  ['the one that they edit', [home, work], work, '4 Canal Reach', { id: 12, address_line_one: '4 Canal Reach' }, 1],
  ['the one from before when they have typed nothing', [home], undefined, '', home, 0],
])('customers who go on with the form open book at %s', async (_, saved, edited, street, chosen, saves) => {
  const { picker, save } = open(saved);
  await picker.load();
  if (edited) picker.edit(edited);
  else picker.expand();
  picker.onChangeAddressLineOne(street);
  await picker.confirm();
  expect(picker.chosen).toMatchObject(chosen);
  expect(save).toHaveBeenCalledTimes(saves);
});

test.each([
  ['a postcode alone', { postcode: 'E1 6AN' }, false],
  ['nothing, where an address is required', {}, true],
])('nobody goes on with %s when the studio refuses that', async (_, held, isRequired) => {
  const { picker, save } = open([]);
  await picker.load(held);
  save.mockRejectedValueOnce(new Error('Please enter the street.'));
  await expect(picker.confirm(isRequired)).rejects.toThrow('Please enter the street.');
  expect(picker.viewData).toMatchObject({ visible: true, postcode: '', ...held });
});

test('a failed save takes nothing away, and a double press adds one address', async () => {
  const { picker, save } = open([home]);
  await picker.load();
  picker.expand();
  picker.onChangeAddressLineOne('90 Tanner Street');
  save.mockRejectedValueOnce(new Error('Not today.'));
  await picker.save();
  expect(picker.viewData).toMatchObject({ error: 'Not today.', visible: true, address_line_one: '90 Tanner Street' });
  await Promise.all([picker.save(), picker.save()]);
  expect(save).toHaveBeenCalledTimes(2);
  expect(picker.viewData).toMatchObject({ error: '', visible: false, values: [{ id: 11 }, { id: 13 }] });
  expect(picker.chosen).toMatchObject({ id: 13, address_line_one: '90 Tanner Street' });
});
