/*
 * Draws the screen on which a customer picks one of several places, with the shared profiles list
 * as its whole content. Nothing is loaded or kept here: the list gets no props, and the screen
 * adds only the frame, the title and the width. The title falls back from the screen's own text to
 * the general one and then to a fixed word, and an empty text counts as absent.
 */
import { View, type ViewStyle } from 'react-native';
import { AppConfig } from '#/App/AppConfig';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { ProfilesListComponent } from '#/Core/Presentation/Navigation/Screens/ProfilesList/ProfilesListComponent';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import { getPageRoom } from '../Templates/sideRoom';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  room: getPageRoom(media),
  // The rows of the list keep twice the distance that others do.
  list: { flex: 1, maxWidth: 600, marginHorizontal: -10 } as ViewStyle,
});

/**
 * Used twice, for the binding by `appView` and as the name the frame gets, so both must stay the
 * same.
 */
const { regions } = AppConfiguration.ComponentNames;

/** Where the business is at home in several places: which of them the customer means. */
export const RegionsScreenView = appView(
  regions,
  getStyle,
)(({ navigation, localization, style }: { navigation: ScreenNavigation } & BoundProps<typeof getStyle>) => (
  <BaseScreenComponent
    navigation={navigation}
    moduleName={AppConfig.moduleName}
    componentName={regions}
    title={localization.title || localization.regions || 'Regions'}
  >
    <ContainerView removePaddingHorizontal containerStyle={style.room}>
      <View style={style.list}>
        <ProfilesListComponent />
      </View>
    </ContainerView>
  </BaseScreenComponent>
));
