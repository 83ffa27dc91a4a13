import { useEffect, useEffectEvent } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { usePlacedPayload } from '#/Core/Frame/State/usePlacedPayload';
import { useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';
import { ModuleView, type ModuleProps } from '#/Core/Presentation/Navigation/Navigator/ModuleView';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { PaymentConfig } from '#/Payment/PaymentConfig';
import { PaymentsConfiguration } from '../PaymentsConfiguration';
import { PaymentsScreens } from '../PaymentsScreens';
import { paymentView } from '../paymentView';
import { IRootScreenViewModelType, type IRootScreenViewModel } from './types';

interface Props extends ModuleProps {
  navigation?: ScreenNavigation;
  viewModel: IRootScreenViewModel;
  /** Told when there is nothing to show, since what the host asked for has failed. */
  onDismissClicked?: (moduleName: string) => void;
}

/** The payments alone. A payment that asks nothing of the customer leaves them invisible. */
export const RootScreenComponent = paymentView(
  PaymentsConfiguration.ComponentNames.rootScreen,
  undefined,
  { viewModel: IRootScreenViewModelType },
  { isPage: true },
)(({ navigation, viewModel, onDismissClicked }: Props) => {
  usePlacedPayload(PaymentConfig);
  const { require_interactions, error } = viewModel.viewData;
  const target = require_interactions ? 1 : 0;
  const opacity = useMotionTo(target, { initialValue: target, duration: 100, nativeDriver: true });
  const begin = useEffectEvent(() => viewModel.init().catch(() => onDismissClicked?.(PaymentConfig.moduleName)));
  useEffect(() => void begin(), []);
  return (
    <Animated.View style={[styles.whole, !require_interactions && styles.untouched, { opacity }]}>
      <BaseScreenComponent
        hideHeader
        navigation={navigation}
        errorPopUp={error}
        onErrorDismiss={viewModel.onErrorDismiss}
      >
        <ModuleView navigation={navigation} screens={PaymentsScreens} />
      </BaseScreenComponent>
    </Animated.View>
  );
});

const styles = StyleSheet.create({ whole: { flex: 1 }, untouched: { pointerEvents: 'none' } });
