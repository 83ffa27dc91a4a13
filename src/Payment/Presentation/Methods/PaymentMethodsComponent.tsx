import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import { useSession } from '#/Core/Frame/Binding/forEachCustomer';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { FoldView } from '#/Core/Presentation/Components/Motion/FoldView';
import { useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';
import type { TransactionId } from '#/Payment/types';
import { PaymentsConfiguration } from '../PaymentsConfiguration';
import { paymentView } from '../paymentView';
import { MethodContentView } from './MethodContentView';
import { MethodTabsView } from './MethodTabsView';
import { PaymentPageView } from './PaymentPageView';
import { TAB_HEIGHT } from './tabLayout';
import { IPaymentMethodsViewModelType, type IPaymentMethodsViewModel, type PaymentMethodOption } from './types';

const GAP = 10;

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  tabs: { gap: GAP, ...media.sm({ flexDirection: 'row', flexWrap: 'wrap' }) } as ViewStyle,
  /** Wide enough for a word beside the picture: what has no room begins another row. */
  tab: { ...media.sm({ flexGrow: 1, flexShrink: 1, flexBasis: 160 }) } as ViewStyle,
  /** Two tabs are expected. */
  loadingTabs: { minHeight: 2 * TAB_HEIGHT + GAP, ...media.sm({ minHeight: TAB_HEIGHT }) } as ViewStyle,
  information: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: RADIUS,
    backgroundColor: '#f0f3f7',
  } as ViewStyle,
  informationIcon: { width: 20, height: 20 } as ViewStyle,
  informationText: { flexGrow: 1, flexShrink: 1, flexBasis: 0, fontSize: 14, lineHeight: 20 } as TextStyle,
  content: { gap: 20 } as ViewStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  /** The booking to pay for. Without one nothing is drawn. */
  transactionId?: TransactionId;
  /** The checkout that draws it pays by a button of its own, also after a host has ordered this one for another booking. */
  hidesCompleteButton?: boolean;
  onInit?: () => void;
  onError?: (error: Error) => void;
  onStartLoading?: () => void;
  onEndLoading?: () => void;
  viewModel: IPaymentMethodsViewModel;
}

/** How a booking can be paid. Where the host has no button of its own for it, the payment as well. */
export const PaymentMethodsComponent = paymentView(PaymentsConfiguration.ComponentNames.paymentMethods, getStyle, {
  viewModel: IPaymentMethodsViewModelType,
})(({ viewModel, style, assets, localization, ...host }: Props) => {
  const session = useSession();
  // As a text, so that nothing is loaded anew for the same booking. It belongs to nobody once the customer has signed out.
  const transactionId = session === '' ? '' : String(host.transactionId ?? '');
  const { viewData, init } = viewModel;
  const { options, initLoading } = viewData;
  const target = initLoading ? 0 : 1;
  const opacity = useMotionTo(target, { initialValue: target, duration: 150, nativeDriver: true });

  const onInit = useEffectEvent(() => host.onInit?.());
  const onError = useEffectEvent((error: Error) => host.onError?.(error));
  useEffect(() => {
    if (!transactionId) return undefined;
    let isCurrent = true;
    init(transactionId).then(
      () => isCurrent && onInit(),
      (error: Error) => isCurrent && onError(error),
    );
    return () => void (isCurrent = false);
  }, [transactionId, session, init]);
  if (!transactionId) return null;

  const withHost = async (task: () => Promise<unknown>) => {
    host.onStartLoading?.();
    const failure = await task().then(
      () => undefined,
      (error: Error) => error,
    );
    host.onEndLoading?.();
    if (failure) host.onError?.(failure);
  };
  const choose = (option: PaymentMethodOption) => void withHost(() => viewModel.onPress(option));

  // A method that stands alone needs no tab.
  const tabs = (options.length ? options.length > 1 : initLoading) && (
    <MethodTabsView
      title={localization.title || 'Payment methods'}
      viewData={viewData}
      style={style}
      opacity={opacity}
      onPress={choose}
    />
  );
  const content = <MethodContentView {...{ viewModel, localization, assets, style, opacity }} />;
  if (viewData.showCompleteButton && !host.hidesCompleteButton) {
    const pay = () => void withHost(viewModel.onSubmit);
    return (
      <PaymentPageView {...{ viewData, localization, opacity }} onPay={pay}>
        {tabs}
        {content}
      </PaymentPageView>
    );
  }
  return (
    <FoldView isOpen duration={100}>
      <View style={[styles.part, initLoading && !options.length && styles.loading]}>
        {tabs}
        {content}
      </View>
    </FoldView>
  );
});

const styles = StyleSheet.create({ part: { gap: 20 }, loading: { minHeight: 405 } });
