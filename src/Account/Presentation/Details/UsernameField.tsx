import { StyleSheet, TextInput } from 'react-native';

/**
 * Tells password managers whose password they see. They take the field before a password for the user's name otherwise,
 * which is the last name here.
 */
export const UsernameField = ({ value }: { value: string | undefined }) => (
  <TextInput aria-hidden editable={false} autoComplete="username" value={value ?? ''} style={styles.hidden} />
);

const styles = StyleSheet.create({ hidden: { display: 'none' } });
