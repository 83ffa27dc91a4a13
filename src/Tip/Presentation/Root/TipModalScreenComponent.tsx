import type { BoundProps } from '#/Core/Frame/Binding/types';
import { ModalScreenView } from '#/Core/Presentation/Navigation/ScreenFrame/ModalScreenView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { TipConfig } from '#/Tip/TipConfig';
import { TipConfiguration } from '../TipConfiguration';
import { tipView } from '../tipView';
import { ITipModalScreenViewModelType, type IOpeningViewModel } from '../types';
import { TipScreensView } from './TipScreensView';

const { tipModal } = TipConfiguration.ComponentNames;

interface Props extends BoundProps {
  navigation: ScreenNavigation;
  viewModel: IOpeningViewModel;
}

/** The tip as it lies over the booking. */
export const TipModalScreenComponent = tipView(
  tipModal,
  undefined,
  { viewModel: ITipModalScreenViewModelType },
  { isPage: true },
)(({ navigation, viewModel }: Props) => (
  <ModalScreenView
    navigation={navigation}
    moduleName={TipConfig.moduleName}
    componentName={tipModal}
    loading={viewModel.viewData.loading}
    onDismiss={viewModel.onDismiss}
  >
    <TipScreensView viewModel={viewModel} navigation={navigation} disableLoading />
  </ModalScreenView>
));
