import { useEffect, useEffectEvent } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { MediaQuery } from '../../../Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '../../../Core/Frame/Binding/types';
import { getBorderStyle, getColorScheme } from '../../../Core/Frame/Theme/colorScheme';
import { SimpleButtonView } from '../../../Core/Presentation/Components/Buttons/SimpleButtonView';
import { AnimatedImageView } from '../../../Core/Presentation/Components/Images/AnimatedImageView';
import { ThemedText } from '../../../Core/Presentation/Components/Texts/AnimatedTextView';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';

import { IRoutesListViewModelType, type IRoutesListViewModel, type RoutesListHost } from './types';

interface RoutesListProps extends RoutesListHost {
  hideArrow?: boolean;
  hideBorder?: boolean;
  /** Over that of every row. */
  itemStyle?: StyleProp<ViewStyle>;
}

const getStyle = (_theme: StyleTheme, media: MediaQuery) => {
  const { text } = getColorScheme().value.colors;
  const size = media.sm({}) ? 20 : 24;
  return {
    item: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 44,
      paddingHorizontal: 10,
      paddingVertical: media.sm({}) ? 10 : 15,
    } as ViewStyle,
    border: getBorderStyle() as ViewStyle,
    icon: { width: size, height: size },
    text: { flexGrow: 1, flexShrink: 1, fontSize: 16, color: text } as TextStyle,
    caption: { fontSize: 12, color: text } as TextStyle,
    arrow: { width: 20, height: 20 },
  };
};

/** What the studio offers besides its menu, then the way in or out of the account and the choice of language. */
export const RoutesListComponent = appView(AppConfiguration.ComponentNames.routesList, getStyle, {
  viewModel: IRoutesListViewModelType,
})((props: RoutesListProps & BoundProps<typeof getStyle> & { viewModel: IRoutesListViewModel }) => {
  const { viewModel, style, hideArrow, hideBorder, itemStyle } = props;
  const { items, login_option, language_option } = viewModel.viewData;
  const init = useEffectEvent(() => void viewModel.onInit(props));
  useEffect(() => init(), []);

  const options = login_option ? [...items, login_option] : items;
  const language = language_option?.selected_option;
  const arrow = !hideArrow && (
    <AnimatedImageView icon="kq-arrow-right" color={style.text.color as string} containerStyle={style.arrow} />
  );
  return (
    <>
      {options.map((option, index) => {
        const { id, title, icon, icon_url } = option;
        const isLast = !language_option && index === options.length - 1;
        return (
          <SimpleButtonView
            key={id}
            testID={option.screen_name}
            containerStyle={[style.item, !hideBorder && !isLast && style.border, itemStyle]}
            onPress={() => viewModel.navigateToMenuOption(option, props)}
          >
            {(icon_url || icon) && (
              <AnimatedImageView
                image={icon_url}
                icon={icon}
                color={style.text.color as string}
                removeSkeleton
                containerStyle={style.icon}
              />
            )}
            <ThemedText textStyle={style.text}>{title}</ThemedText>
            {arrow}
          </SimpleButtonView>
        );
      })}
      {language_option && (
        <SimpleButtonView
          testID="languages"
          containerStyle={[style.item, itemStyle]}
          onPress={() => viewModel.navigateToLanguageOption(props)}
        >
          <ThemedText textStyle={style.text}>{language_option.title}</ThemedText>
          {language && (
            <>
              <AnimatedImageView
                image={language.icon_url}
                resizeMode="contain"
                removeSkeleton
                containerStyle={style.icon}
              />
              <ThemedText textStyle={style.caption}>{language.title}</ThemedText>
            </>
          )}
          {arrow}
        </SimpleButtonView>
      )}
    </>
  );
});
