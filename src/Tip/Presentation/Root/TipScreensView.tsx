import { useEffect, useEffectEvent } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { useObservable } from '#/Core/Frame/Observables/useObservable';
import { EmptyScreenView } from '#/Core/Presentation/Navigation/Navigator/EmptyScreenView';
import { ModuleView } from '#/Core/Presentation/Navigation/Navigator/ModuleView';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import { CompactTipScreenComponent } from '../Screens/CompactTipScreenComponent';
import { TipFlexContext, TipHeightState } from '../Screens/layoutState';
import { NormalTipScreenComponent } from '../Screens/NormalTipScreenComponent';
import { OpenTipContext } from '../Screens/OpenTipContext';
import { StatusScreenComponent } from '../Screens/StatusScreenComponent';
import { TipRoutes } from '../TipRoutes';
import type { IOpeningViewModel } from '../types';

/**
 * Nothing is shown until it is known what the customer has to do. The core's own blank screen is transparent: above such a
 * one iPhones lay every page as a sheet, here over the close button.
 */
const blank: ScreenDefinition = {
  name: CoreRoutes.empty,
  getComponent: () => EmptyScreenView,
  options: { headerShown: false },
};

const options = { animation: 'fade', headerShown: false } as const;

const screens: ScreenDefinition[] = [
  blank,
  { name: TipRoutes.TipNormal, getComponent: () => NormalTipScreenComponent, options },
  { name: TipRoutes.TipCompact, getComponent: () => CompactTipScreenComponent, options },
  { name: TipRoutes.TipStatus, getComponent: () => StatusScreenComponent, options },
];

interface Props {
  viewModel: IOpeningViewModel;
  /** Of the host's navigator. Without it the tip is an application of its own. */
  navigation?: object;
  /** The host shows by itself that the tip is loading, as `onLoading` tells. */
  disableLoading?: boolean;
  onLoading?: (isLoading: boolean) => unknown;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The screens of a tip, in a navigator of their own. */
export function TipScreensView({ navigation, viewModel, disableLoading, onLoading, containerStyle }: Props) {
  const { loading, error } = viewModel.viewData;
  const isWhole = !navigation;
  const height = useObservable(TipHeightState.maximum);

  // The navigator has been mounted by then.
  useEffect(() => void viewModel.load(), [viewModel]);
  const tell = useEffectEvent((isLoading: boolean) => onLoading?.(isLoading));
  useEffect(() => void tell(loading), [loading]);

  return (
    <View style={isWhole ? styles.whole : [styles.sized, { flexBasis: height }, containerStyle]}>
      <BaseScreenComponent
        hideHeader
        loading={loading && !disableLoading}
        errorPopUp={error}
        onErrorDismiss={viewModel.dismissError}
      >
        <OpenTipContext value={viewModel.open}>
          <TipFlexContext value={isWhole}>
            <ModuleView navigation={navigation} screens={screens} />
          </TipFlexContext>
        </OpenTipContext>
      </BaseScreenComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  // As high as its screens where the host leaves it the choice, and never higher than the host: nothing would scroll.
  sized: { flexGrow: 1, flexShrink: 1 },
});
