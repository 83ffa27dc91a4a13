import type { StyleProp, ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import { AccountConfiguration } from '../AccountConfiguration';
import { accountView } from '../accountView';
import { AccountDetailsComponent } from './AccountDetailsComponent';
import { IAccountDetailsScreenViewModelType, type IAccountDetailsScreenViewModel } from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  container: { ...media.md({ maxWidth: 600 }) } as ViewStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  containerStyle?: StyleProp<ViewStyle>;
  viewModel: IAccountDetailsScreenViewModel;
}

/** The account details alone, on a page that the host places. */
export const AccountDetailsScreenComponent = accountView(
  AccountConfiguration.ComponentNames.accountDetailsScreen,
  getStyle,
  { viewModel: IAccountDetailsScreenViewModelType },
)(({ containerStyle, viewModel, style }: Props) => (
  <ContainerView containerStyle={[style.container, containerStyle]}>
    <AccountDetailsComponent removeCard={viewModel.viewData.embedded} />
  </ContainerView>
));
