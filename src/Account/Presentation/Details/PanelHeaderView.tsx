import { StyleSheet, View } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { UnderlineButtonView } from '#/Core/Presentation/Components/Buttons/UnderlineButtonView';
import { H5View } from '#/Core/Presentation/Components/Texts/typographicViews';

interface Props {
  title: string;
  /** The panel's own, which come before the general ones. */
  texts: LocalizationTexts;
  localization: LocalizationTexts;
  isOpen: boolean;
  disabled: boolean;
  onToggle: () => void;
}

/** What the panel holds, and the button that opens and closes its form. */
export function PanelHeaderView({ title, texts, localization, isOpen, disabled, onToggle }: Props) {
  const text = isOpen
    ? texts.cancel_button_title || localization.close || 'Close'
    : texts.edit_button_title || localization.edit || 'Edit';
  return (
    <View style={styles.row}>
      <H5View aria-level={2} textStyle={styles.title}>
        {title}
      </H5View>
      <UnderlineButtonView
        text={text}
        aria-label={`${text}: ${title}`}
        aria-expanded={isOpen}
        disabled={disabled}
        onPress={onToggle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  title: { flexShrink: 1, marginBottom: 0 },
});
