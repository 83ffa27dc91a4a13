import { StyleSheet, View } from 'react-native';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { massage } from '../Summary/examples';
import { OnSummaryScreenComponent } from './OnSummaryScreenComponent';
import { positionViews } from './positionViews';
import type { OnSummaryViewData } from './types';

const nothing = () => {};
const done = async () => {};
const navigation = { setOptions: nothing, goBack: nothing, getState: () => ({ routes: [] }) as never };
const state = { loading: false, error: '', isCanceled: false, privacyPolicyAgree: false, canPay: true };
const booking = { init: done, onSubmit: done, onDismiss: nothing, onDismissError: nothing };

const Summary = (viewData: Partial<OnSummaryViewData>) => (
  <View style={styles.page}>
    <OnSummaryScreenComponent
      navigation={navigation}
      route={{}}
      viewModel={{
        ...booking,
        viewData: { ...state, privacyPolicyAgreeError: false, ...viewData },
        onStartLoading: nothing,
        onEndLoading: nothing,
        onError: nothing,
        updatePrivacyPolicyAgree: nothing,
        allowPayment: nothing,
        navigateToPrivacyPolicy: done,
        navigateToLicenseAgreements: done,
        onApplyPromoCode: done,
        onRemovePromoCode: done,
      }}
    />
  </View>
);

const Configurator = positionViews.ConfiguratorScreenComponent();

export const gallery: Gallery = {
  title: 'Booking positions',
  states: {
    'at the summary': () => <Summary bookingTransaction={massage} />,
    'without the consent': () => <Summary bookingTransaction={massage} privacyPolicyAgreeError />,
    'not loaded yet': () => <Summary />,
    'before the summary': () => (
      <View style={styles.page}>
        <Configurator navigation={navigation} route={{}} viewModel={{ ...booking, viewData: state }} />
      </View>
    ),
  },
};

const styles = StyleSheet.create({ page: { height: 900, borderWidth: 1, borderColor: '#8888' } });
