import { StyleSheet, View } from 'react-native';
import type { ButtonProps } from '#/Core/Presentation/Components/Buttons/Base/types';
import { AccountTertiaryButtonView } from './AccountTertiaryButtonView';
import type { FormStyle } from './sections';

interface Props extends Pick<ButtonProps, 'iconLeft' | 'iconLeftSize' | 'onPress'> {
  text: string;
  style: Pick<FormStyle, 'sectionActions'>;
}

/** The button that ends a section: it saves the form, or opens one. */
export const SectionButton = ({ style, ...button }: Props) => (
  <View style={style.sectionActions}>
    <AccountTertiaryButtonView bold wrapperStyle={styles.wrapper} {...button} />
  </View>
);

// Its box places it.
const styles = StyleSheet.create({ wrapper: { alignSelf: 'auto' } });
