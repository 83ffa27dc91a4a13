import { View } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { LoadingPopUpView } from '#/Core/Presentation/Components/Overlays/LoadingPopUpView';
import { ErrorPopUpView } from '#/Core/Presentation/Navigation/PopUps/ErrorPopUpView';
import { AccountConfiguration } from '../AccountConfiguration';
import { accountView } from '../accountView';
import { getFormStyle, sections } from '../Kit/sections';
import { PasswordFormView } from '../Password/PasswordFormView';
import { AvatarSectionView, avatarStyle } from './AvatarSectionView';
import { DetailPanelView } from './DetailPanelView';
import { NameFormView } from './NameFormView';
import { IAccountDetailsViewModelType, type IAccountDetailsViewModel } from './types';
import { UsernameField } from './UsernameField';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  ...sections,
  ...avatarStyle,
  ...getFormStyle(media),
});

interface Props extends BoundProps<typeof getStyle> {
  /** The host draws title and frame itself. */
  removeCard?: boolean;
  viewModel: IAccountDetailsViewModel;
}

/** Who the customer is: photo, name and password. */
export const AccountDetailsComponent = accountView(AccountConfiguration.ComponentNames.accountDetails, getStyle, {
  viewModel: IAccountDetailsViewModelType,
})(({ removeCard, viewModel, style, localization }: Props) => {
  const { user, isOpenName, isOpenPassword, loading, error } = viewModel.viewData;
  const { names = {}, password_panel: password = {} } = localization;
  const isGuest = user?.isAnonymous === true;
  const fullName = user?.first_name || user?.last_name ? `${user.first_name ?? ''} ${user.last_name ?? ''}` : '';

  const content = (
    <>
      <AvatarSectionView viewModel={viewModel} localization={localization} style={style} />
      <View style={style.section}>
        <DetailPanelView
          title={names.title || localization.name || 'Name'}
          summary={fullName || names.unknown || 'Unknown'}
          texts={names}
          localization={localization}
          isOpen={isOpenName}
          disabled={isGuest}
          onToggle={viewModel.toggleName}
        >
          <NameFormView viewModel={viewModel} texts={names.edit_form} localization={localization} style={style} />
        </DetailPanelView>
      </View>
      <View style={[style.section, style.lastSection]}>
        <DetailPanelView
          title={password.title || localization.password || 'Password'}
          summary={password.password || '*************'}
          texts={password}
          localization={localization}
          isOpen={isOpenPassword}
          disabled={isGuest}
          onToggle={viewModel.togglePassword}
        >
          <UsernameField value={user?.username} />
          <PasswordFormView
            viewModel={viewModel}
            texts={password.edit_form}
            localization={localization}
            style={style}
          />
        </DetailPanelView>
      </View>
    </>
  );
  return (
    <View>
      {removeCard ? (
        <View>{content}</View>
      ) : (
        <CardView title={localization.title || localization.your_account || 'Your account'} bodyStyles={style.cardBody}>
          {content}
        </CardView>
      )}
      <LoadingPopUpView visible={loading} />
      <ErrorPopUpView visible={!!error} description={error} onDismiss={viewModel.onErrorDismiss} />
    </View>
  );
});
