import { registerRootComponent } from 'expo';
import { type ComponentType, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { accountViews } from '#/Account';
import { AuthConfig, IAuthCoordinatorServiceType, IAuthorizeUseCaseType } from '#/Auth';
import type { AuthorizeOptions } from '#/Auth/types';
import {
  BenefitsSectionComponent,
  BookComponent,
  BookConfig,
  BookingProcessProgressBarComponent,
  FinishScreenComponent,
  ServiceSearchComponent,
  type BookPayload,
} from '#/Book';
import { Application } from '#/Core/Frame/Application/Application';
import type { Token } from '#/Core/Frame/Container/types';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { useColorScheme } from '#/Core/Frame/Theme/ThemeContext';
import { mediaViews } from '#/MediaLibrary';
import { MembershipComponent } from '#/Membership';
import { PaymentModuleComponentFactory } from '#/Payment';
import { showAlert } from '#/Platform/alert';
import { PressArea } from '#/Platform/PressArea';
import { INavigateToTipUseCaseType, TipConfig, TipModuleComponentFactory } from '#/Tip';
import type { Id } from '#/Tip/types';
import { App } from '../App';
import { AppConfig } from '../AppConfig';
import { IRequireNotificationPermissionsUseCaseType } from '../Domain/Routing/types';
import { ICoordinatorServiceType } from '../Domain/types';
import type { StartParameters } from '../Start/getStartRecord';
import { offerDeals } from './offerDeals';
import { payBooking } from './payBooking';

// "/?host" in development builds: the whole application with a row of buttons over it, for what it opens nowhere by
// itself because that is up to the host.

const get = <T extends object>(type: Token<T>, { provider } = AppConfig): T =>
  Application.providers.loadProvider(provider)!.resolveSync(type)!;

/** For screens that have no route: it shows them beside the application, until it is called without one. */
type Place = (Screen?: ComponentType) => void;

const actions: Record<string, (place: Place) => Promise<unknown>> = {
  'Rate a session': () => get(ICoordinatorServiceType).showRate(1),
  'Ask for a sign-in link': () => get(IAuthCoordinatorServiceType).navigateToRequestAutoLoginToken(),
  'Ask for notifications': () => get(IRequireNotificationPermissionsUseCaseType).execute(),
  'Ask to sign in': () => askToSignIn(),
  'Insist on a sign-up': () => askToSignIn({ required: true, default: 'sign_up' }),
  'Account details': async (place) => place(accountViews.AccountDetailsScreenComponent),
  'Change the password': async (place) => place(accountViews.ChangePasswordScreenComponent),
  'The media library': async (place) => place(mediaViews.Root),
  'The membership': async (place) => place(MembershipComponent),
  'The saved cards': async (place) =>
    place(PaymentModuleComponentFactory.create({ payload: { type: 'payment_details' } })),
  'Find a service': async (place) => place(FindService),
  'Pay for a booking': async (place) => place(payBooking(() => place())),
  'Review a booking and pay': async (place) => openBooking(place, 9003),
  'A booking that has only begun': async (place) => openBooking(place, 9004),
  'Tip for a booking': () => openTip(9001),
  'Another tip for a booking': () => openTip(9002),
  'The tips alone': async (place) =>
    place(TipModuleComponentFactory.create({ payload: { booking_id: 9001, mode: 'compact' } })),
  'A booking that is made': async (place) => place(FinishedBooking),
  'How far a booking is': async (place) => place(BookingProcessProgressBarComponent),
  'Why to book here': async (place) => place(BenefitsSectionComponent),
  'Deals and treats': async (place) => place(offerDeals()),
};

/** For the bookings of the local server's Anna. */
const openTip = (id: Id) => get(INavigateToTipUseCaseType, TipConfig).execute({ booking_id: id, integrated: true });

/** The module alone, with one of Anna's bookings. A second `create` would take its payments away from the application. */
function openBooking(place: Place, id: number): void {
  const payload: Partial<BookPayload> = { type: 'booking_transaction', booking_transaction: { id } };
  Application.updatePayload(BookConfig.moduleName, payload);
  // Another component each time: the module opens what it is told as it is mounted.
  place(() => <BookComponent />);
}

const FindService = () => (
  <ServiceSearchComponent
    hideDismissButton
    onPress={({ title = '' }) => showAlert({ title, buttons: [{ text: 'OK' }] })}
  />
);

const finished = { params: { id: 9001 } };
const FinishedBooking = () => <FinishScreenComponent route={finished} />;

/** As modules do that need a customer: whichever way the sign-in ends, they close it and go on. */
function askToSignIn(options?: AuthorizeOptions): Promise<string> {
  const authorize = get(IAuthorizeUseCaseType, AuthConfig);
  const goOn = (title: string) => () => {
    if (authorize.getIsShowedAuthorized()) get(IAuthCoordinatorServiceType).dismiss();
    showAlert({ title, buttons: [{ text: 'OK' }] });
  };
  return authorize.execute(goOn('Went on as a guest'), goOn('Signed in'), options);
}

const { initParams } = globalThis as { initParams?: StartParameters };

function Host() {
  const [Screen, setScreen] = useState<ComponentType>();
  const { colors } = useColorScheme();
  const place: Place = (next) => setScreen(() => next);
  useEffect(() => {
    // A module that stands alone can't close itself: its close button and the system's way back only tell the host.
    const modules = Application.onEvent.subscribe((told) => told?.event === 'did_dismiss' && setScreen(undefined));
    return () => modules.unsubscribe();
  }, []);
  return (
    <View style={styles.whole}>
      <ScrollView
        horizontal
        role="region"
        aria-label="What the host opens"
        style={styles.bar}
        contentContainerStyle={styles.buttons}
      >
        {Object.entries(actions).map(([title, action]) => (
          <PressArea
            key={title}
            role="button"
            style={styles.button}
            onPress={() => void action(place).catch(reportError)}
          >
            <Text style={styles.text}>{title}</Text>
          </PressArea>
        ))}
      </ScrollView>
      {Screen && (
        <ScrollView
          role="region"
          aria-label="What the host places"
          // As the application's navigators have it.
          style={[styles.placed, { backgroundColor: colors.background }]}
          contentContainerStyle={styles.filled}
        >
          <Screen />
        </ScrollView>
      )}
      <View style={styles.whole}>
        <App initParams={initParams} />
      </View>
    </View>
  );
}

registerRootComponent(Host);

const styles = StyleSheet.create({
  whole: { flex: 1 },
  placed: { flexGrow: 2, flexBasis: 0 },
  filled: { flexGrow: 1 },
  // One line, so that phones have room for what is placed below.
  bar: { flexGrow: 0, flexShrink: 0, backgroundColor: '#f4f4f5' },
  buttons: { gap: 8, padding: 4 },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: RADIUS,
    backgroundColor: '#3f3f46',
  },
  text: { fontSize: 14, color: '#fff' },
});
