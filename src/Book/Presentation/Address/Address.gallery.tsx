import { useState } from 'react';
import type { Address } from '#/Book/types';
import { DarkGround, type Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { AddressChoiceItemComponent } from './AddressChoiceItemComponent';
import { AddressChoiceItemViewModel } from './AddressChoiceItemViewModel';
import { PostcodeInputComponent } from './PostcodeInputComponent';
import type { AddressChoiceItemViewData } from './types';

const home: Address = {
  id: 11,
  address_line_one: '14 Lamb Street',
  address_line_two: 'Flat 3',
  postcode: 'E1 6AN',
  address_formatted: 'Flat 3, 14 Lamb Street, E1 6AN',
  default: true,
};
const work: Address = {
  id: 12,
  address_line_one: 'The Glasshouse, 2 Canal Reach',
  address_line_two: '',
  postcode: 'N1 9GU',
  default: false,
};

/** Nothing of it is loaded or saved. */
function Addresses(viewData: Partial<AddressChoiceItemViewData>) {
  const [viewModel] = useState(() => {
    const never = { execute: () => new Promise<never>(() => undefined) };
    const addresses = new AddressChoiceItemViewModel(never, never);
    addresses.updateViewData(viewData);
    return Object.assign(addresses, { load: async () => undefined });
  });
  return <AddressChoiceItemComponent viewModel={viewModel} />;
}

function Postcode({ error }: { error?: string }) {
  const [value, setValue] = useState<Partial<Address>>({});
  const found = [home, work].map((address) => ({ ...address, address_formatted: address.address_line_one }));
  const page = { values: found, isEnd: true, page: 1 } as const;
  const viewModel = { viewData: { value: found }, getAddresses: async () => page };
  return <PostcodeInputComponent viewModel={viewModel} value={value.postcode} error={error} onChange={setValue} />;
}

export const gallery: Gallery = {
  title: 'Address for a booking',
  states: {
    'by its postcode': () => <Postcode />,
    'without a postcode': () => <Postcode error="Enter your full postcode" />,
    'one of those that are saved': () => <Addresses values={[home, work]} />,
    'one that is edited': () => <Addresses {...home} address_id={home.id} values={[home, work]} visible />,
    'the first one, without its street': () => <Addresses postcode="E1 6AN" visible error="Please enter the street." />,
    'on dark ground': () => (
      <DarkGround>
        <Postcode error="Enter your full postcode" />
        <Addresses values={[home, work]} />
      </DarkGround>
    ),
  },
};
