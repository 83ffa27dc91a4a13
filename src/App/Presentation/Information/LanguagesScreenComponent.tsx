import type { TextStyle, ViewStyle } from 'react-native';
import { AppConfig } from '#/App/AppConfig';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getBorderStyle } from '#/Core/Frame/Theme/colorScheme';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { PressArea } from '#/Platform/Press/PressArea';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import { getPageRoom } from '../Templates/sideRoom';
import { RowsView } from './RowsView';
import { ILanguagesScreenViewModelType, type ILanguagesScreenViewModel } from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => {
  const isWide = media.sm({}) !== null;
  return {
    isDialog: isWide,
    room: getPageRoom(media),
    item: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 60,
      paddingVertical: 10,
      ...(!isWide && getBorderStyle()),
    } as ViewStyle,
    lastItem: { borderBottomWidth: 0 } as ViewStyle,
    image: { width: 30, height: 30, marginRight: 20 } as ViewStyle,
    title: { flexGrow: 1, flexShrink: 1, marginBottom: 0 } as TextStyle,
    check: { width: 24, height: 24, marginLeft: 10 } as ViewStyle,
  };
};

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  viewModel: ILanguagesScreenViewModel;
}

const { languages } = AppConfiguration.ComponentNames;

/** The languages that the business speaks. A press is all it takes. */
export const LanguagesScreenComponent = appView(languages, getStyle, {
  viewModel: ILanguagesScreenViewModelType,
})(({ navigation, viewModel, style, assets, localization }: Props) => {
  const { options, selected_option, loading, error } = viewModel.viewData;
  const { check_icon_url, check_icon } = assets.images ?? {};
  const title = localization.title || localization.language || 'Language';
  const { isDialog } = style;
  // One frame for both: another one would begin anew, and tell once more what has gone wrong, when a phone is turned.
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={AppConfig.moduleName}
      componentName={languages}
      title={isDialog ? undefined : title}
      heading={title}
      reverseHeader={isDialog}
      isDismissButton={isDialog}
      forceCanBack={isDialog}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
    >
      <RowsView room={style.room}>
        <ArrowKeys role="radiogroup" aria-label={title}>
          {options.map((language, place) => {
            const isSelected = language.code === selected_option?.code;
            return (
              <PressArea
                key={language.code}
                role="radio"
                aria-checked={isSelected}
                style={[style.item, place === options.length - 1 && style.lastItem]}
                onPress={() => void viewModel.selectLanguage(language)}
              >
                <AnimatedImageView
                  image={language.icon_url}
                  removeSkeleton
                  resizeMode="contain"
                  containerStyle={style.image}
                />
                <ParagraphView textStyle={style.title}>{language.title}</ParagraphView>
                {isSelected && (
                  <AnimatedImageView
                    image={check_icon_url}
                    icon={(check_icon as string | undefined) || 'kq-check'}
                    color="#6BC423"
                    resizeMode="contain"
                    containerStyle={style.check}
                  />
                )}
              </PressArea>
            );
          })}
        </ArrowKeys>
      </RowsView>
    </BaseScreenComponent>
  );
});
