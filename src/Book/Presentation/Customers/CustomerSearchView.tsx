import type { Client } from '#/Book/Data/Appointment/types';
import { SearchItemView } from '#/Core/Presentation/Components/Fields/Search/SearchItemView';
import { SearchView } from '#/Core/Presentation/Components/Fields/Search/SearchView';
import type { SearchProps } from '#/Core/Presentation/Components/Fields/Search/types';

interface Props extends Pick<
  SearchProps,
  'label' | 'disabled' | 'disabledStyle' | 'removeAfter' | 'isListAbove' | 'onSearch' | 'containerStyle'
> {
  value?: Client;
  /** Below the customers who were found. */
  newCustomerText: string;
  /** Without a customer the search has been cleared. */
  onChange: (client?: Client) => void;
  onNewCustomer: () => void;
}

const getName = ({ name, first_name, last_name }: Client): string =>
  name || [first_name, last_name].filter(Boolean).join(' ');

/** Finds a customer by name, or leads to the form of a new one. */
export function CustomerSearchView({ newCustomerText, onChange, onNewCustomer, ...props }: Props) {
  const newCustomer = () => <SearchItemView value={newCustomerText} getItem={String} onPress={onNewCustomer} />;
  return (
    <SearchView
      {...props}
      getItem={getName}
      getKey={({ id }: Client, index) => id ?? index}
      hideNoItemsPlaceholder
      bottom={newCustomer}
      clear
      onClear={() => onChange()}
      onSelect={onChange}
    />
  );
}
