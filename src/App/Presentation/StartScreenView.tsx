import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { Platform, StyleSheet, View } from 'react-native';
import { LoadingView } from '#/Core/Presentation/Components/Progress/LoadingView';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';

/**
 * Lies behind the splash screen. On phones an alert takes that away, and after "Try again" the start goes on here; in
 * the browser it stays.
 */
export const StartScreenView = ({ navigation }: Pick<NativeStackScreenProps<any>, 'navigation'>) => (
  <BaseScreenComponent hideHeader navigation={navigation}>
    {Platform.OS !== 'web' && (
      <View style={styles.middle}>
        <LoadingView />
      </View>
    )}
  </BaseScreenComponent>
);

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
