import type { Contacts } from '#/Account/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { ContactsDetailsViewModel } from './ContactsDetailsViewModel';

const lambStreet = {
  id: 1,
  address_line_one: 'Lamb Street',
  address_line_two: '14',
  postcode: 'E1 6AN',
  default: true,
};
const phone = { id: 1, value: '+447700900123', default: true };

async function open(lists: Pick<Contacts, 'addresses' | 'phones'>) {
  const contacts = new Observable<Contacts>({ email: 'anna@lumet.test', countryCode: 'GB', ...lists });
  const addAddress = jest.fn(async () => contacts.update({ addresses: [lambStreet] }));
  const viewModel = new ContactsDetailsViewModel(
    { execute: async () => contacts },
    { execute: addAddress },
    { execute: async () => contacts.update({ addresses: [] }) },
    { execute: jest.fn().mockRejectedValue(new Error('Please check your phone.')) },
    { execute: async () => contacts.update({ phones: [] }) },
    { execute: async () => contacts },
    { execute: jest.fn().mockRejectedValue(new Error('Phone not found!')) },
  );
  await Promise.resolve();
  return { viewModel, contacts, addAddress };
}

test('the forms follow the lists, and keep what is typed while other things of the user change', async () => {
  const { viewModel, contacts } = await open({ addresses: [lambStreet], phones: [phone] });
  expect(viewModel.viewData).toMatchObject({ loading: false, isOpenAddressForm: false, isOpenPhoneForm: false });
  viewModel.toggleAddresses();
  viewModel.updatePostcode('N1 9GU');
  contacts.update({ addresses: [{ ...lambStreet }] });
  expect(viewModel.viewData).toMatchObject({ isOpenAddressForm: true, postcode: 'N1 9GU' });

  await viewModel.deletePhone(phone);
  expect(viewModel.viewData).toMatchObject({ isOpenAddressForm: false, isOpenPhoneForm: true, postcode: 'N1 9GU' });
  await viewModel.deleteAddress(lambStreet);
  expect(viewModel.viewData).toMatchObject({ addresses: [], isOpenAddressForm: true, loading: false });
});

test('an address is added once, however often "Save" is pressed, and leaves an empty form', async () => {
  const { viewModel, addAddress } = await open({ addresses: [], phones: [] });
  viewModel.updateAddressLineOne('Lamb Street');
  viewModel.updateAddressLineTwo('14');
  await Promise.all([viewModel.saveAddress(), viewModel.saveAddress()]);
  expect(addAddress).toHaveBeenCalledTimes(1);
  expect(addAddress).toHaveBeenCalledWith({ address_line_one: 'Lamb Street', address_line_two: '14', postcode: '' });
  expect(viewModel.viewData).toMatchObject({ isOpenAddressForm: false, addressLineOne: '', addressLineTwo: '' });
});

test('what the studio refuses is told, and the number stays in its field', async () => {
  const { viewModel } = await open({ addresses: [], phones: [] });
  viewModel.updatePhoneNumber('+44');
  await viewModel.savePhone();
  expect(viewModel.viewData).toMatchObject({ error: 'Please check your phone.', phoneNumber: '+44', loading: false });
  viewModel.onErrorDismiss();
  expect(viewModel.viewData.error).toBe('');
  await viewModel.setDefaultPhone(5);
  expect(viewModel.viewData.error).toBe('Phone not found!');
});
