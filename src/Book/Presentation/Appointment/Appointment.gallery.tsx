/*
 * Sets up sample states of the staff's appointment and customer screens, with made-up data and no
 * real view models behind them. Editor and Customer keep what is typed in React state, so their
 * fields can be tried out, while searches give fixed answers and submitting does nothing. Each
 * state in the gallery picks the data and the inputs that lead to one look of a screen.
 */
import { useState, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BookAppointment, Client } from '#/Book/Data/Appointment/types';
import type { BookAppointmentInputs } from '#/Book/Domain/Appointment/types';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { CustomerDetailsScreenComponent } from '../Customers/CustomerDetailsScreenComponent';
import { NewCustomerScreenComponent } from '../Customers/NewCustomerScreenComponent';
import type { CustomerDetailsViewData } from '../Customers/types';
import { BookAppointmentScreenComponent } from './BookAppointmentScreenComponent';

const nothing = () => {};
const done = async () => {};
/**
 * Makes a search that gives the same single page whatever is asked, with isEnd set so that no
 * further page is expected.
 */
const find =
  <T,>(values: T[]) =>
  async () => ({ values, isEnd: true as const, page: 1 });

const anna: Client = { id: 1, first_name: 'Anna', last_name: 'Reed', phone: '447700900123', email: 'anna@lumet.test' };
const mia = { id: 1, name: 'Mia Hart' };
const massage = { id: 101, title: 'Deep tissue massage' };
/**
 * The ids are minutes since midnight: hour 9 gives id 540 and the title '9:00'.
 */
const hours = [9, 10, 11].map((hour) => ({ id: hour * 60, title: `${hour}:00` }));
const durations = [30, 60].map((id) => ({ id, title: `${id}m` }));

/**
 * A field is drawn if its key is here, even with an empty object. There is no recurring_option, so
 * a new appointment does not show that field.
 */
const open = { service: {}, price: {}, duration: {}, date: {}, from: {}, to: {}, client: {}, comment: {}, unit: {} };
const locked = { disabled: true };

/**
 * Its times are on none of the lists on purpose of the state shown: the start, 550, lies between
 * 540 and 600, and 50 minutes is neither 30 nor 60. The fields must then show the appointment's
 * own values. The parts agree with each other, as 550 and 50 make 600, the id of hours[1].
 */
const saved: BookAppointment = {
  id: 9101,
  service: massage,
  price: '60.00',
  duration: { id: 50, title: '50m' },
  from: { id: 550, title: '9:10' },
  to: hours[1],
  date: new Date(2027, 0, 31),
  client: anna,
  unit: mia,
  comment: 'Please come ten minutes early.',
  recurring_option: { id: 'repeat', title: 'Regular' },
};
/**
 * Laid over the open inputs, this locks three of them and adds the recurring one, which is locked
 * too. Price, comment, date and times stay open.
 */
const savedInputs = { service: locked, client: locked, unit: locked, recurring_option: locked };

function Editor(given: { appointment?: BookAppointment; inputs?: BookAppointmentInputs }) {
  // Price and comment start as empty texts, which a given appointment replaces.
  const [appointment, change] = useState<BookAppointment>({ price: '', comment: '', ...given.appointment });
  return (
    <Page height={900}>
      <BookAppointmentScreenComponent
        viewModel={{
          viewData: {
            inputs: { ...open, ...given.inputs },
            bookAppointment: appointment,
            durationOptions: durations,
            fromTimeOptions: hours,
            toTimeOptions: hours,
            recurringOptions: [{ id: 'week', title: 'Every week' }],
            currencyCode: 'GBP',
            loading: false,
            error: '',
          },
          getServices: find([massage]),
          getClients: find([anna]),
          getUnits: find([mia]),
          // Merges into the latest state, so two patches in a row both count. A patch with an
          // undefined value clears that field.
          update: (patch) => change((last) => ({ ...last, ...patch })),
          addNewCustomer: nothing,
          submit: done,
          onErrorDismiss: nothing,
        }}
      />
    </Page>
  );
}

function Customer(given: Partial<CustomerDetailsViewData>) {
  // The given customer is just the start. The state is spread last into the view data, so that
  // typing is not covered by the given one.
  const [customerDetails, change] = useState<Client>(given.customerDetails ?? {});
  const begin = { loading: false, error: '', dialingCode: 'gb', validations: {} };
  return (
    <Page height={840}>
      <CustomerDetailsScreenComponent
        viewModel={{
          viewData: { ...begin, ...given, customerDetails },
          update: (patch) => change((last) => ({ ...last, ...patch })),
          submit: done,
          onDismissError: nothing,
        }}
      />
    </Page>
  );
}

/**
 * Without a client this is the screen before anyone has been chosen.
 */
const Search = ({ client }: { client?: Client }) => (
  <Page height={500}>
    <NewCustomerScreenComponent
      viewModel={{
        viewData: { client, error: '' },
        getClients: find([anna]),
        updateClient: nothing,
        addNewCustomer: nothing,
        submit: nothing,
        onErrorDismiss: nothing,
      }}
    />
  </Page>
);

/**
 * Gives each screen a fixed height, so that it has bounds to fill inside the gallery.
 */
const Page = ({ height, children }: PropsWithChildren<{ height: number }>) => (
  <View style={[styles.page, { height }]}>{children}</View>
);

/**
 * The states are functions, so nothing is rendered until one is called, and by then the styles
 * below exist.
 */
export const gallery: Gallery = {
  title: 'Appointments of the staff',
  states: {
    'a new one': () => <Editor appointment={{ duration_message: 'Appointments can take from 30m to 1h.' }} />,
    'one that exists, at times that nobody else gets': () => <Editor appointment={saved} inputs={savedInputs} />,
    'one that can not be moved': () => (
      <Editor
        appointment={saved}
        inputs={{ ...savedInputs, duration: locked, date: locked, from: locked, to: locked }}
      />
    ),
    'a new customer': () => <Customer />,
    'a customer with a mistake': () => (
      <Customer
        customerDetails={{ ...anna, email: 'anna@', address: '14 Lamb Street', city: 'London', postcode: 'E1 6AN' }}
        validations={{ email: { error: true, required: true } }}
      />
    ),
    'who it is for': () => <Search />,
    'who it is for, found': () => <Search client={anna} />,
  },
};

const styles = StyleSheet.create({ page: { borderWidth: 1, borderColor: '#8888' } });
