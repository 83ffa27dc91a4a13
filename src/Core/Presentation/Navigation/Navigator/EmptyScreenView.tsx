import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { BaseScreenComponent } from '../ScreenFrame/BaseScreenComponent';

/** Nothing but the frame. */
export const EmptyScreenView = ({ navigation }: Pick<NativeStackScreenProps<any>, 'navigation'>) => (
  <BaseScreenComponent hideHeader navigation={navigation} />
);
