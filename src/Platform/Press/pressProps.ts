import type { TextProps } from 'react-native';

/** Properties that make a text a button, beside its `onPress`. */
export const pressProps = (_onPress: TextProps['onPress']): TextProps => ({ role: 'button' });
