import type { LayoutChangeEvent, ViewProps } from 'react-native';

const onLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
  const { target } = nativeEvent as unknown as { target: Element };
  target.scrollIntoView({ block: 'nearest' });
};

/** Properties of a list that opens: it is seen whole, also after it has grown. */
export const showWhole: ViewProps = { onLayout };
