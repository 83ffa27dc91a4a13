import { useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import type { FieldHandle } from '#/Core/Presentation/Components/Fields/types';
import { AccountTertiaryButtonView } from '../Kit/AccountTertiaryButtonView';
import type { IAccountDetailsViewModel } from './types';

interface Props {
  viewModel: IAccountDetailsViewModel;
  /** The form's own, which come before the general ones. */
  texts?: LocalizationTexts;
  localization: LocalizationTexts;
  style: Record<'inputs' | 'halfInput', ViewStyle>;
}

export function NameFormView({ viewModel, texts = {}, localization, style }: Props) {
  const { firstName, lastName } = viewModel.viewData;
  const lastField = useRef<FieldHandle>(undefined);
  const save = () => void viewModel.saveName();
  return (
    <View style={styles.form}>
      <View style={style.inputs}>
        <InputView
          label={texts.first_name_input_label || localization.first_name || 'First name'}
          value={firstName}
          autoComplete="given-name"
          textContentType="givenName"
          autoCapitalize="words"
          returnKeyType="next"
          validateOnInput
          verify={(text) => (text ? undefined : texts.first_name_input_error)}
          containerStyle={style.halfInput}
          onChangeText={(text) => viewModel.updateFirstName(text)}
          onSubmitEditing={() => lastField.current?.focus()}
        />
        <InputView
          label={texts.last_name_input_label || localization.last_name || 'Last name'}
          value={lastName}
          autoComplete="family-name"
          textContentType="familyName"
          autoCapitalize="words"
          returnKeyType="done"
          validateOnInput
          verify={(text) => (text ? undefined : texts.last_name_input_error)}
          containerStyle={style.halfInput}
          getRef={(field) => (lastField.current = field)}
          onChangeText={(text) => viewModel.updateLastName(text)}
          onSubmitEditing={save}
        />
      </View>
      <AccountTertiaryButtonView
        bold
        text={texts.confirm_button_title || localization.save || 'Save'}
        wrapperStyle={styles.save}
        onPress={save}
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 15 }, save: { alignSelf: 'flex-start' } });
