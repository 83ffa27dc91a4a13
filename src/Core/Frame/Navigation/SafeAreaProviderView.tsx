import { useEffect } from 'react';
import { SafeAreaProvider, type SafeAreaProviderProps } from 'react-native-safe-area-context';
import { getHasSafeAreaProvider } from './safeAreaProvider';

/** Measures the screen's notches and bars for everything below. */
export function SafeAreaProviderView({ style, ...props }: SafeAreaProviderProps) {
  useEffect(() => {
    const hasProvider = getHasSafeAreaProvider();
    hasProvider.next(true);
    return () => void hasProvider.next(false);
  }, []);
  return <SafeAreaProvider {...props} style={[{ flex: 1 }, style]} />;
}
