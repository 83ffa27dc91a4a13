import { View, type ViewStyle } from 'react-native';

import type { BoundProps } from '../../../Core/Frame/Binding/types';
import { BaseScreenComponent } from '../../../Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '../../../Core/Presentation/Navigation/ScreenFrame/types';
import { ProfilesListComponent } from '../../../Core/Presentation/Navigation/Screens/ProfilesList/ProfilesListComponent';
import { AppConfig } from '../../AppConfig';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';

const style = { list: { flex: 1, width: '100%', maxWidth: 600, alignSelf: 'center' } as ViewStyle };

const { regions } = AppConfiguration.ComponentNames;

/** Where the business is at home in several places: which of them the customer means. */
export const RegionsScreenView = appView(
  regions,
  style,
)(({ navigation, localization, ...props }: { navigation: ScreenNavigation } & BoundProps<typeof style>) => (
  <BaseScreenComponent
    navigation={navigation}
    moduleName={AppConfig.moduleName}
    componentName={regions}
    title={localization.title || localization.regions || 'Regions'}
  >
    <View style={props.style.list}>
      <ProfilesListComponent />
    </View>
  </BaseScreenComponent>
));
