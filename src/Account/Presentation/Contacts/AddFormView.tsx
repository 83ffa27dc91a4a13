import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { BoldView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { AccountTertiaryButtonView } from '../Kit/AccountTertiaryButtonView';

type Props = PropsWithChildren<{
  /** Of the first entry: it becomes the default. */
  hint: string | false;
  title: string;
  /** The form's own, which come before the general ones. */
  texts: LocalizationTexts;
  localization: LocalizationTexts;
  onSave: () => void;
}>;

/** Around the fields for a new address or phone number. */
export const AddFormView = ({ hint, title, texts, localization, onSave, children }: Props) => (
  <View role="group" aria-label={title} style={styles.form}>
    {hint && <SmallView>{hint}</SmallView>}
    <BoldView>{title}</BoldView>
    {children}
    <AccountTertiaryButtonView
      bold
      text={texts.confirm_button_title || localization.save || 'Save'}
      wrapperStyle={styles.save}
      onPress={onSave}
    />
  </View>
);

const styles = StyleSheet.create({ form: { gap: 15 }, save: { alignSelf: 'flex-start' } });
