import { BookingDismissedError } from '#/Book/BookingDismissedError';
import type {
  BookingTransactionChange,
  IBookAnalyticsEventsRepository,
  IBookingTransactionsRepository,
  IServicesRepository,
} from '#/Book/Data/types';
import type { BookingRequest, BookingTransaction, IAuthorizeUseCase, Id, User } from '#/Book/types';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { ProcessBookingTransaction } from '../Booking/transactionUseCases';
import type { ICheckoutService } from '../Checkout/types';
import type { IBookingTransactionService, ICoordinator } from '../types';
import { BookActionUseCase } from './BookActionUseCase';
import { CheckoutUseCase } from './CheckoutUseCase';
import { CreateBookingTransactionUseCase } from './CreateBookingTransactionUseCase';

const anna: User = {
  username: 'anna@lumet.test',
  first_name: 'Anna',
  phones: [{ id: 1, value: '+44', default: true }],
};
const request: BookingRequest = { state: { position: 'configurator' }, service: { id: 102 } };
const timeout = () => Object.assign(new Error('Something went wrong'), { code: -1 });

interface Course {
  /** What the save, the booking, the second load of the user and that of the booking fail with. */
  save?: Error;
  process?: Error;
  reload?: Error;
  load?: Error;
  isGuest?: boolean;
}

function setUp({ save, process, reload, load, isGuest }: Course = {}) {
  const steps: unknown[] = [];
  const repository = {
    saveBookingTransaction: async (change: BookingTransactionChange) => {
      if (save) throw save;
      steps.push(change);
      return new Observable({ id: 7 });
    },
    getBookingTransaction: async (id: Id) => {
      if (load) throw load;
      return new Observable({ id, reference_number: 'L-7' });
    },
  } as unknown as IBookingTransactionsRepository;
  const service = {
    process: async (id?: Id) => {
      steps.push(`process ${id}`);
      if (process) throw process;
      return { id, reference_number: 'L-7' };
    },
    checkouts: {
      checkOut: async ({ booking: { id } }) => {
        if (save) throw save;
        return { id, reference_number: 'L-7' };
      },
    } as Partial<ICheckoutService> as ICheckoutService,
  } as Partial<IBookingTransactionService> as IBookingTransactionService;
  const getUser = {
    execute: async (force?: boolean) => {
      if (force && reload) throw reload;
      return new Observable<User | null>({ ...anna, isAnonymous: isGuest });
    },
  };
  const book = new BookActionUseCase(
    service,
    { getCurrentRoute: () => 'menu' } as ICoordinator,
    { getService: async (id: Id) => ({ id }) } as IServicesRepository,
    { configuration: new Observable({ phone: '+44 20' }) } as unknown as IConfigurationRepository,
    repository,
    getUser,
    { beginAsGuest: async () => void steps.push('guest') } as Partial<IAuthorizeUseCase> as IAuthorizeUseCase,
  );
  const create = new CreateBookingTransactionUseCase(repository, new ProcessBookingTransaction(service));
  const purchases: BookingTransaction[] = [];
  const analytics: IBookAnalyticsEventsRepository = { sendPurchaseEvent: (booking) => void purchases.push(booking) };
  return { steps, book, create, checkout: new CheckoutUseCase(service, repository, analytics), purchases };
}

test('another module makes a booking, and hears when its screen is about to open', async () => {
  const { create, steps } = setUp();
  const booking = await create.execute(request, () => steps.push('start'));
  expect(booking.reference_number).toBe('L-7');
  expect(steps).toEqual([request, 'start', 'process 7']);

  const isTooLate = () => {
    throw new BookingDismissedError(null);
  };
  await expect(create.execute(request, isTooLate)).resolves.toEqual({ id: 7 });
  expect(steps.slice(3)).toEqual([request]);
});

test('who backs out of a booking can go on later, while one that was never made is a failure', async () => {
  const dismissed = setUp({ process: new BookingDismissedError({ id: 7, first_name: 'Anna' }) });
  await expect(dismissed.create.execute(request)).resolves.toEqual({ id: 7, first_name: 'Anna' });
  const late = setUp({ save: timeout() });
  await expect(late.create.execute(request, () => late.steps.push('start'))).rejects.toThrow('Something went wrong');
  expect(late.steps).toEqual([]);
  await expect(setUp({ process: timeout() }).create.execute(request)).rejects.toThrow('Something went wrong');
});

describe('a guided start', () => {
  test('books a service for its customer, also when the account can not be loaded afterwards', async () => {
    const error = jest.spyOn(console, 'error').mockImplementation();
    const { book, steps } = setUp({ reload: timeout() });
    await expect(book.execute({ service_id: 102 })).resolves.toBe('menu');
    const { username: email, first_name, phones } = anna;
    const booking = { email, first_name, phones, source: { phone: '+44 20' }, ...request };
    expect(steps).toEqual(['guest', booking, 'process 7']);
    expect(error).toHaveBeenCalled();
  });

  test('begins with the search for a service where it names none', async () => {
    const { book, steps } = setUp();
    await expect(book.execute()).resolves.toBe('menu');
    expect(steps).toEqual(['guest', 'process undefined']);
  });

  test('goes back a step with a guest who backs out, and on with a customer, who has been asked nothing before', async () => {
    const process = new BookingDismissedError({ id: 7 });
    const data = { service_id: 102 };
    await expect(setUp({ process, isGuest: true }).book.execute(data)).rejects.toBe(process);
    await expect(setUp({ process }).book.execute(data)).resolves.toBe('menu');
    await expect(setUp({ process: timeout() }).book.execute(data)).rejects.toThrow('Something went wrong');
  });
});

test('the analytics hear of a purchase once it is one', async () => {
  const { checkout, purchases } = setUp();
  await checkout.execute(7, {});
  expect(purchases).toMatchObject([{ id: 7, reference_number: 'L-7' }]);
  const refused = setUp({ save: new Error('Refused') });
  await expect(refused.checkout.execute(7, {})).rejects.toThrow('Refused');
  expect(refused.purchases).toEqual([]);
});

test('who has paid hears that the booking is made, also when it cannot be loaded any more', async () => {
  const { checkout } = setUp({ load: timeout() });
  expect((await checkout.execute(7, {})).value.reference_number).toBe('L-7');
});
