import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { AccountConfig } from '#/Account/AccountConfig';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { AccountConfiguration } from '../AccountConfiguration';
import { accountView } from '../accountView';
import { ContactsDetailsComponent } from '../Contacts/ContactsDetailsComponent';
import { AccountDetailsComponent } from '../Details/AccountDetailsComponent';
import { AccountManagementComponent } from '../Management/AccountManagementComponent';
import { hasPaymentDetails, PaymentDetailsComponent, PreferencesComponent } from './slots';
import { IAccountSettingsScreenViewModelType, type IAccountSettingsScreenViewModel } from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  isWide: media.md({}) !== null,
  column: { gap: 30, ...media.md({ width: '46%' }) } as ViewStyle,
  // The second column lies beside the cards and not among them in their row, but in the same parent: when a phone is
  // turned, its card keeps what is typed into it.
  secondColumn: { ...media.md({ position: 'absolute', left: '50%', width: '46%' }) } as ViewStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  route: { params?: { title?: string } };
  viewModel: IAccountSettingsScreenViewModel;
}

const { accountSettingsScreen } = AccountConfiguration.ComponentNames;

/** All that customers can change about their account. Guests see the account details alone. */
export const AccountSettingsScreenComponent = accountView(accountSettingsScreen, getStyle, {
  viewModel: IAccountSettingsScreenViewModelType,
})(({ navigation, route, viewModel, style, localization }: Props) => {
  const [contactsHeight, setContactsHeight] = useState(0);
  const { user, canShowPaymentMethods, showUserDetails, loading, error } = viewModel.viewData;
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={AccountConfig.moduleName}
      componentName={accountSettingsScreen}
      title={route.params?.title || localization.title || localization.account_settings || 'Account Settings'}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
    >
      <AnimatedScrollView contentContainerStyle={styles.page}>
        {user && (
          // Another user's cards begin anew, without what was typed into them.
          <View key={user.id} style={[styles.cards, showUserDetails && style.isWide && { minHeight: contactsHeight }]}>
            <View style={style.column}>
              <AccountDetailsComponent />
            </View>
            {showUserDetails && (
              <>
                <View
                  style={style.secondColumn}
                  onLayout={({ nativeEvent }) => setContactsHeight(nativeEvent.layout.height)}
                >
                  <ContactsDetailsComponent />
                </View>
                <View style={style.column}>
                  {canShowPaymentMethods && hasPaymentDetails() && (
                    <PaymentDetailsComponent
                      onStartLoading={viewModel.onStartLoading}
                      onEndLoading={viewModel.onEndLoading}
                    />
                  )}
                  <PreferencesComponent onUpdate={viewModel.updateUser} />
                  <AccountManagementComponent />
                </View>
              </>
            )}
          </View>
        )}
      </AnimatedScrollView>
    </BaseScreenComponent>
  );
});

const styles = StyleSheet.create({
  page: { padding: 20 },
  cards: { gap: 30 },
});
