import { View, type ViewProps } from 'react-native';

/** In the browser arrow keys lead through what can be pressed in it. Phones have their own ways. */
export const ArrowKeys = ({ columns: _columns, ...props }: ViewProps & { columns?: number }) => <View {...props} />;
