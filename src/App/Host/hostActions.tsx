import type { ComponentType } from 'react';
import { accountViews } from '#/Account';
import { AuthConfig, AuthModuleComponentFactory, IAuthCoordinatorServiceType, IAuthorizeUseCaseType } from '#/Auth';
import type { AuthorizeOptions } from '#/Auth/types';
import {
  BenefitsSectionComponent,
  BookingProcessProgressBarComponent,
  BookModuleComponentFactory,
  FinishScreenComponent,
  ServiceSearchComponent,
  setPaymentMethods,
  type BookHostPayload,
} from '#/Book';
import { Application } from '#/Core/Frame/Application/Application';
import type { Token } from '#/Core/Frame/Container/types';
import { askToSignIn } from '#/Core/Frame/Navigation/askToSignIn';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { mediaViews } from '#/MediaLibrary';
import { MembershipComponent } from '#/Membership';
import { PaymentDetailsComponent, PaymentModuleComponentFactory } from '#/Payment';
import { showAlert } from '#/Platform/Display/alert';
import { INavigateToTipUseCaseType, TipConfig, TipModuleComponentFactory } from '#/Tip';
import type { Id, TipPayload } from '#/Tip/types';
import { AppConfig } from '../AppConfig';
import { IRequireNotificationPermissionsUseCaseType } from '../Domain/Routing/types';
import { ICoordinatorServiceType, ICoordinatorType } from '../Domain/types';
import { offerDeals } from './offerDeals';
import { payBooking } from './payBooking';

export const get = <T extends object>(type: Token<T>, { provider } = AppConfig): T =>
  Application.providers.loadProvider(provider)!.resolveSync(type)!;

/** Shows a screen that has no route beside the application, until it is called without one. */
export type Place = (Screen?: ComponentType) => void;

/** What a host can open, by the texts of the buttons. */
export const hostActions: Record<string, (place: Place) => Promise<unknown>> = {
  'Rate a session': () => get(ICoordinatorServiceType).showRate(1),
  'Ask for a sign-in link': () => get(IAuthCoordinatorServiceType).navigateToRequestAutoLoginToken(),
  'Ask for notifications': () => get(IRequireNotificationPermissionsUseCaseType).execute(),
  'Ask to sign in': () => askWhoItIs(),
  'Insist on a sign-up': () => askWhoItIs({ required: true, default: 'sign_up' }),
  'The sign-in': async (place) => place(AuthModuleComponentFactory.create()),
  'The account': async (place) => place(accountViews.RootScreenView),
  'Account details': async (place) => place(accountViews.AccountDetailsScreenComponent),
  'Change the password': async (place) => place(accountViews.ChangePasswordScreenComponent),
  'The media library': async (place) => place(mediaViews.Root),
  'The membership': async (place) => place(MembershipComponent),
  'The saved cards': async (place) =>
    place(PaymentModuleComponentFactory.create({ payload: { type: 'payment_details' } })),
  'Saved cards that tell when they load': async (place) => place(CardsThatTell),
  'Find a service': async (place) => place(FindService),
  'Pay for a booking': async (place) => place(payBooking(() => place())),
  'Review a booking and pay': async (place) => openBooking(place, 'booking_transaction', { id: 9003 }),
  'Review a booking, with a search of the host': (place) =>
    openBookingModule(place, {
      type: 'booking_transaction',
      booking_transaction: { id: 9003 },
      search_query: { title: 'Sound bath' },
    }),
  'A booking that has only begun': async (place) => openBooking(place, 'booking_transaction', { id: 9004 }),
  'Go on with a booking': async (place) => openBooking(place, 'booking_process', { id: 9003 }),
  'Go on with another booking': async (place) => openBooking(place, 'booking_process', { id: 9004 }),
  'Book without the ways to pay': async () => setPaymentMethods(),
  'Change a booking before it is reviewed': async (place) =>
    openBooking(place, 'edit_booking_transaction', { id: 9003, voucher: 'WELCOME10' }),
  'Tip for a booking': () => openTip(9001),
  'Another tip for a booking': () => openTip(9002),
  'The tips alone': async (place) => placeTips(place, { booking_id: 9001, mode: 'compact' }),
  'Tips that go to the studio': async (place) => placeTips(place, { booking_id: 9001 }),
  'Tips that tell when they load': async (place) => placeTips(place, { booking_id: 9001 }, tell),
  'A booking that is made': async (place) => place(FinishedBooking),
  'How far a booking is': async (place) => place(BookingProcessProgressBarComponent),
  'Why to book here': async (place) => place(BenefitsSectionComponent),
  'Deals and treats': async (place) => place(offerDeals()),
};

/** Opens the tip for a booking of the local server's Anna. */
const openTip = (id: Id) => get(INavigateToTipUseCaseType, TipConfig).execute({ booking_id: id, integrated: true });

/** Hosts answer what they like, here a number. */
const told: boolean[] = [];
const tell = (isLoading: boolean) => told.push(isLoading);

const CardsThatTell = () => (
  <PaymentDetailsComponent onStartLoading={() => tell(true)} onEndLoading={() => tell(false)} />
);

function placeTips(place: Place, payload: TipPayload, onLoading?: (isLoading: boolean) => void): void {
  const Tips = TipModuleComponentFactory.create({ payload });
  // Another component each time, as for the booking below.
  place(() => <Tips onLoading={onLoading} />);
}

/** Opens a screen with one of Anna's bookings. */
const openBooking = (
  place: Place,
  type: BookHostPayload['type'],
  booking_transaction: BookHostPayload['booking_transaction'],
): Promise<void> => openBookingModule(place, { type, booking_transaction });

/** The module alone. */
export async function openBookingModule(place: Place, payload: BookHostPayload): Promise<void> {
  // What was placed before has the same screens, and would take part.
  place();
  await waitTimeout(0);
  const Booking = BookModuleComponentFactory.create({ payload });
  // Another component each time: the module opens what it is told as it is mounted.
  place(() => <Booking />);
}

const FindService = () => (
  <ServiceSearchComponent
    hideDismissButton
    onPress={({ title = '' }) => showAlert({ title, buttons: [{ text: 'OK' }] })}
  />
);

const finished = { params: { id: 9001 } };
const FinishedBooking = () => <FinishScreenComponent route={finished} />;

/** Asks as modules do that need a customer: whichever way the sign-in ends, they close it and go on. */
async function askWhoItIs(options?: AuthorizeOptions): Promise<void> {
  const hasSignedIn = await askToSignIn(get(IAuthorizeUseCaseType, AuthConfig), get(ICoordinatorType), options);
  showAlert({ title: hasSignedIn ? 'Signed in' : 'Went on as a guest', buttons: [{ text: 'OK' }] });
}
