import type { StyleProp, ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { LoadingPopUpView } from '#/Core/Presentation/Components/Overlays/LoadingPopUpView';
import { ErrorPopUpView } from '#/Core/Presentation/Navigation/PopUps/ErrorPopUpView';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import { AccountConfiguration } from '../AccountConfiguration';
import { accountView } from '../accountView';
import { getFormStyle } from '../Kit/sections';
import { PasswordFormView } from './PasswordFormView';
import { IChangePasswordScreenViewModelType, type IChangePasswordScreenViewModel } from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  ...getFormStyle(media),
  container: { ...media.md({ maxWidth: 600 }) } as ViewStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  containerStyle?: StyleProp<ViewStyle>;
  viewModel: IChangePasswordScreenViewModel;
}

/** A new password, on a page that the host places. */
export const ChangePasswordScreenComponent = accountView(
  AccountConfiguration.ComponentNames.changePasswordScreen,
  getStyle,
  { viewModel: IChangePasswordScreenViewModelType },
  { isPersonal: true },
)(({ containerStyle, viewModel, style, localization }: Props) => {
  const { loading, error } = viewModel.viewData;
  return (
    <ContainerView containerStyle={[style.container, containerStyle]}>
      <CardView title={localization.title || localization.change_password || 'Change password'}>
        <PasswordFormView viewModel={viewModel} localization={localization} texts={localization} style={style} />
      </CardView>
      <LoadingPopUpView visible={loading} />
      <ErrorPopUpView visible={!!error} description={error} onDismiss={viewModel.onErrorDismiss} />
    </ContainerView>
  );
});
