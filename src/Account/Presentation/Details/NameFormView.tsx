import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { expectText, FormView } from '../Kit/FormView';
import type { FormStyle } from '../Kit/sections';
import type { IAccountDetailsViewModel } from './types';

interface Props {
  viewModel: IAccountDetailsViewModel;
  localization: LocalizationTexts;
  /** The form's own, which come before the general ones. */
  texts?: LocalizationTexts;
  style: FormStyle;
}

export function NameFormView({ viewModel, localization, texts = {}, style }: Props) {
  const { firstName, lastName } = viewModel.viewData;
  const first = {
    label: texts.first_name_input_label || localization.first_name || 'First name',
    value: firstName,
    autoComplete: 'given-name',
    textContentType: 'givenName',
    autoCapitalize: 'words',
    ...expectText(texts.first_name_input_error),
    onChangeText: viewModel.updateFirstName,
  } as const;
  const last = {
    label: texts.last_name_input_label || localization.last_name || 'Last name',
    value: lastName,
    autoComplete: 'family-name',
    textContentType: 'familyName',
    autoCapitalize: 'words',
    ...expectText(texts.last_name_input_error),
    onChangeText: viewModel.updateLastName,
  } as const;
  return (
    <FormView
      rows={[[first, last]]}
      saveText={texts.confirm_button_title || localization.save || 'Save'}
      style={style}
      onSave={() => void viewModel.saveName()}
    />
  );
}
