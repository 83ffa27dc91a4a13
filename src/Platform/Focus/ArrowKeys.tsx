import { View } from 'react-native';
import type { ArrowKeysProps } from './types';

/** In the browser arrow keys lead through what can be pressed in it. Phones have their own ways. */
export const ArrowKeys = ({ columns: _columns, isPicker: _isPicker, ...props }: ArrowKeysProps) => <View {...props} />;
