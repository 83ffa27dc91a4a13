import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { UnderlineButtonView } from '#/Core/Presentation/Components/Buttons/UnderlineButtonView';
import { H5View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PanelView } from '../Kit/PanelView';

type Props = PropsWithChildren<{
  title: string;
  /** What shows while the form, the children, is closed. */
  summary: string;
  /** The panel's own, which come before the general ones. */
  texts: LocalizationTexts;
  localization: LocalizationTexts;
  isOpen: boolean;
  disabled: boolean;
  onToggle: () => void;
}>;

/** One of the customer's details, with the button that opens and closes its form. */
export function DetailPanelView(props: Props) {
  const { title, summary, texts, localization, isOpen, disabled, onToggle, children } = props;
  const text = isOpen
    ? texts.cancel_button_title || localization.close || 'Close'
    : texts.edit_button_title || localization.edit || 'Edit';
  const header = (
    <View style={styles.header}>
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
  return (
    <PanelView
      expanded={isOpen}
      HeaderComponent={header}
      CollapseComponent={<ParagraphView textStyle={styles.summary}>{summary}</ParagraphView>}
      ExpandComponent={children}
    />
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  title: { flexShrink: 1, marginBottom: 0 },
  summary: { marginBottom: 0 },
});
