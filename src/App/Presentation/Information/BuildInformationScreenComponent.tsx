import type { TextStyle, ViewStyle } from 'react-native';
import { AppConfig } from '#/App/AppConfig';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getBorderStyle } from '#/Core/Frame/Theme/colorScheme';
import { BoldView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { PressArea } from '#/Platform/Press/PressArea';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import { getPageRoom } from '../Templates/sideRoom';
import { RowsView } from './RowsView';
import { IBuildInformationScreenViewModelType, type IBuildInformationScreenViewModel } from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  room: getPageRoom(media),
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 20,
    minHeight: 50,
    paddingVertical: 10,
    ...getBorderStyle(),
  } as ViewStyle,
  // Long values are cut before the title breaks.
  title: { flexShrink: 0, maxWidth: '60%' } as TextStyle,
  value: { flexShrink: 1, textAlign: 'right' } as TextStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  viewModel: IBuildInformationScreenViewModel;
}

const { buildInformation } = AppConfiguration.ComponentNames;

/** What customers read out to the support. A press copies the value. */
export const BuildInformationScreenComponent = appView(buildInformation, getStyle, {
  viewModel: IBuildInformationScreenViewModelType,
})(({ navigation, viewModel, style, localization }: Props) => {
  const { rows, error } = viewModel.viewData;
  // The device has all of this at hand: a sign of loading would only flash.
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={AppConfig.moduleName}
      componentName={buildInformation}
      title={localization.title || localization.build_information || 'Build Information'}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
    >
      <RowsView room={style.room}>
        {rows.map(({ id, title, description }) => (
          <PressArea key={id} role="button" style={style.row} onPress={() => viewModel.onPress(description)}>
            <SmallView textStyle={style.title}>{localization[id] || title}</SmallView>
            <BoldView numberOfLines={1} ellipsizeMode="tail" textStyle={style.value}>
              {description}
            </BoldView>
          </PressArea>
        ))}
      </RowsView>
    </BaseScreenComponent>
  );
});
