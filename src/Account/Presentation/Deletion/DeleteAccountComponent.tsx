import { type TextStyle, View, type ViewStyle } from 'react-native';
import { AccountConfig } from '#/Account/AccountConfig';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { ChoiceItemView } from '#/Core/Presentation/Components/Choices/ChoiceItemView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { BoldView, H6View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { SidePanelScreenView } from '#/Core/Presentation/Navigation/ScreenFrame/SidePanelScreenView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { AccountConfiguration } from '../AccountConfiguration';
import { accountView } from '../accountView';
import { IDeleteAccountViewModelType, type IDeleteAccountViewModel } from './types';

const getStyle = () => ({
  content: { flexGrow: 1, gap: 20, paddingHorizontal: 20 } as ViewStyle,
  explanations: { gap: 5 } as ViewStyle,
  text: { marginBottom: 0 } as TextStyle,
  // Rows are 20 points high, and each has to be hit.
  reasons: { gap: 24, paddingVertical: 12 } as ViewStyle,
  footer: { gap: 10, paddingHorizontal: 20, paddingVertical: 30 } as ViewStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  viewModel: IDeleteAccountViewModel;
}

const { deletion } = AccountConfiguration.ComponentNames;

/** Where customers ask the business to delete their account, and say why. */
export const DeleteAccountComponent = accountView(deletion, getStyle, {
  viewModel: IDeleteAccountViewModelType,
})(({ navigation, viewModel, style, localization }: Props) => {
  const { choiceItems, password, loading, error, popUp } = viewModel.viewData;
  const texts = localization.select_reason ?? {};
  const title: string = texts.title || localization.close_account || 'Close account';
  const explanations: unknown = texts.content?.items;
  const request = () => void viewModel.onRequestAccountDeletion();
  return (
    <SidePanelScreenView
      navigation={navigation}
      moduleName={AccountConfig.moduleName}
      componentName={deletion}
      title={title}
      loading={loading}
      popUp={popUp && { ...popUp, title: localization.success || popUp.title }}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
    >
      <View style={style.content}>
        <H6View aria-level={2} textStyle={style.text}>
          {texts.content?.title ||
            localization.delete_account_description ||
            'We are sad to see you go. Before we close your account, there are a couple of things we have to do on our side.'}
        </H6View>
        {Array.isArray(explanations) && explanations.length > 0 && (
          <View style={style.explanations}>
            {explanations.map((text: string) => (
              <ParagraphView key={text} textStyle={style.text}>{`• ${text}`}</ParagraphView>
            ))}
          </View>
        )}
        {!!texts.reason_field_label && <BoldView>{texts.reason_field_label}</BoldView>}
        {choiceItems.length > 0 && (
          <ArrowKeys role="radiogroup" aria-label={texts.reason_field_label || title} style={style.reasons}>
            {choiceItems.map((reason) => (
              <ChoiceItemView key={reason.id} value={reason} onItemChange={viewModel.updateChoiceItem} />
            ))}
          </ArrowKeys>
        )}
      </View>
      <View style={style.footer}>
        {!!texts.password_field_label && <BoldView>{texts.password_field_label}</BoldView>}
        <InputView
          label={texts.password_field_placeholder || localization.password || 'Password'}
          value={password}
          secureTextEntry
          autoComplete="current-password"
          textContentType="password"
          returnKeyType="done"
          onChangeText={viewModel.updatePassword}
          onSubmitEditing={request}
        />
        <PrimaryButtonView
          text={texts.submit_button_label || localization.request_account_deletion || 'Request account deletion'}
          onPress={request}
        />
      </View>
    </SidePanelScreenView>
  );
});
