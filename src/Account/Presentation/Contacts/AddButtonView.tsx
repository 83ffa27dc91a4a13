import { StyleSheet } from 'react-native';
import { AccountTertiaryButtonView } from '../Kit/AccountTertiaryButtonView';

/** Opens the form for one more. */
export const AddButtonView = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <AccountTertiaryButtonView
    bold
    iconLeft="kq-plus"
    iconLeftSize={12}
    text={text}
    wrapperStyle={styles.start}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({ start: { alignSelf: 'flex-start' } });
