import { useActionSheet } from '@expo/react-native-action-sheet';
import { useTheme } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { getNavigationContainerRef, mountedContainers } from '../../../Frame/Navigation/navigationContainer';
import { getHasSafeAreaProvider } from '../../../Frame/Navigation/safeAreaProvider';
import { setColorScheme } from '../../../Frame/Theme/colorScheme';
import { loading } from '../loading';

import { getHasActionSheetProvider } from './actionSheetProvider';
import { NavigationWrapperView } from './NavigationWrapperView';

const insets = { top: 44, bottom: 34, left: 0, right: 0 };
const safeAreaProps = { initialMetrics: { insets, frame: { x: 0, y: 0, width: 390, height: 844 } } };

/** What stands above it, from which a sheet is opened and the insets are read. */
const seen: Array<{ sheet: unknown; insets: unknown; background: string }> = [];
function Probe() {
  const { showActionSheetWithOptions: sheet } = useActionSheet();
  const { background } = useTheme().colors;
  return (
    <SafeAreaInsetsContext.Consumer>
      {(measured) => {
        seen.push({ sheet, insets: measured, background });
        return <Text>navigator</Text>;
      }}
    </SafeAreaInsetsContext.Consumer>
  );
}

afterEach(() => {
  seen.length = 0;
  loading.next(0);
  setColorScheme({});
});

test('a wrapper inside another one draws its children alone, under the same providers', () => {
  const { rerender, unmount } = render(
    <NavigationWrapperView safeAreaProps={safeAreaProps}>
      <Probe />
    </NavigationWrapperView>,
  );
  expect([getHasSafeAreaProvider().value, getHasActionSheetProvider().value]).toEqual([true, true]);
  const container = getNavigationContainerRef().value;
  const [outer] = seen;
  rerender(
    <NavigationWrapperView safeAreaProps={safeAreaProps}>
      <NavigationWrapperView navigation={{}}>
        <Probe />
      </NavigationWrapperView>
    </NavigationWrapperView>,
  );
  expect(seen.at(-1)).toEqual(outer);
  expect(mountedContainers()).toEqual([container]);
  unmount();
  expect([getHasSafeAreaProvider().value, getHasActionSheetProvider().value]).toEqual([false, false]);
});
