import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { Platform, StyleSheet, View } from 'react-native';
import { LoadingView } from '#/Core/Presentation/Components/Progress/LoadingView';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';

/**
 * Lies behind the splash screen. On phones an alert takes that away, and after "Try again" the start goes on here; in
 * the browser it stays, and drawing anything below it would only hold the start up.
 */
export const StartScreenView = ({ navigation }: Pick<NativeStackScreenProps<any>, 'navigation'>) =>
  Platform.OS === 'web' ? null : (
    <BaseScreenComponent hideHeader navigation={navigation}>
      <View style={styles.middle}>
        <LoadingView />
      </View>
    </BaseScreenComponent>
  );

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
