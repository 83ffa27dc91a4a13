import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { LoadingPopUpView } from '#/Core/Presentation/Components/Overlays/LoadingPopUpView';
import { H5View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ErrorPopUpView } from '#/Core/Presentation/Navigation/PopUps/ErrorPopUpView';
import { AccountConfiguration } from '../AccountConfiguration';
import { accountView } from '../accountView';
import { getFormStyle, sections } from '../Kit/sections';
import { AddressesView } from './AddressesView';
import { PhonesView } from './PhonesView';
import { IContactsDetailsViewModelType, type IContactsDetailsViewModel } from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  ...sections,
  ...getFormStyle(media),
  container: {} as ViewStyle,
  card: {} as ViewStyle,
  /** Of the first section, as `lastSection` is of the last. */
  noPadding: {} as ViewStyle,
  description: { marginBottom: 0 } as TextStyle,
  sectionTitle: { marginBottom: 15 } as TextStyle,
  blockedField: {
    marginBottom: 0,
    padding: 14,
    borderRadius: RADIUS,
    overflow: 'hidden',
    backgroundColor: '#f0f3f7',
    color: '#5b6f86',
  } as TextStyle,
  textMargin: {} as TextStyle,
  boldText: {} as TextStyle,
  list: { gap: 15 } as ViewStyle,
  sectionRow: {} as ViewStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  viewModel: IContactsDetailsViewModel;
}

/** How the business reaches the customer. */
export const ContactsDetailsComponent = accountView(AccountConfiguration.ComponentNames.contactsDetails, getStyle, {
  viewModel: IContactsDetailsViewModelType,
})(({ viewModel, style, localization }: Props) => {
  const { email, loading, error } = viewModel.viewData;
  const addresses: string = localization.addresses_panel?.title || localization.addresses || 'Addresses';
  const phones: string = localization.phones?.title || localization.phone_numbers || 'Phone numbers';
  const heading = (text: string) => (
    <H5View aria-level={2} textStyle={style.sectionTitle}>
      {text}
    </H5View>
  );
  return (
    <View style={style.container}>
      <CardView
        title={localization.title || localization.contact_details || 'Contact Details'}
        containerStyles={style.card}
        bodyStyles={style.cardBody}
      >
        {!!localization.description && (
          <View style={[style.section, style.noPadding]}>
            <ParagraphView textStyle={style.description}>{localization.description}</ParagraphView>
          </View>
        )}
        <View style={[style.section, !localization.description && style.noPadding]}>
          {heading(localization.email?.title || localization.e_mail_address || 'E-mail address')}
          <ParagraphView textStyle={style.blockedField}>{email}</ParagraphView>
        </View>
        <View style={style.section}>
          {heading(addresses)}
          <AddressesView title={addresses} viewModel={viewModel} localization={localization} style={style} />
        </View>
        <View style={[style.section, style.lastSection]}>
          {heading(phones)}
          <PhonesView title={phones} viewModel={viewModel} localization={localization} style={style} />
        </View>
      </CardView>
      <LoadingPopUpView visible={loading} />
      <ErrorPopUpView visible={!!error} description={error} onDismiss={viewModel.onErrorDismiss} />
    </View>
  );
});
