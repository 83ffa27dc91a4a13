import type { RefreshControlProps } from 'react-native';
import { useColorScheme } from '#/Core/Frame/Theme/ThemeContext';
import { PullToRefresh } from '#/Platform/Press/PullToRefresh';

/** Goes to the `refreshControl` of a scroll view, and has the page's colours. */
export function RefreshView(props: RefreshControlProps) {
  const { text, background } = useColorScheme().colors;
  return <PullToRefresh {...props} tintColor={text} colors={[text]} progressBackgroundColor={background} />;
}
