import { type PropsWithChildren, useEffect, useEffectEvent } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { MenuOption } from '#/App/Data/types';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getBorderStyle, getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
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
    text: { flexGrow: 1, flexShrink: 1, fontSize: 16, color: text } as const,
    flag: { width: 20, height: 20 },
    caption: { fontSize: 12, color: text },
    arrow: { width: 20, height: 20 },
  };
};

type Style = ReturnType<typeof getStyle>;

interface RowProps {
  option: Pick<MenuOption, 'title' | 'icon' | 'icon_url'>;
  testID: string;
  /** Keeps the titles in line where other rows have an icon. */
  hasIcon: boolean;
  hasArrow: boolean;
  style: Style;
  containerStyle: StyleProp<ViewStyle>;
  onPress: () => unknown;
}

const Row = ({ option, hasIcon, hasArrow, style, children, ...button }: PropsWithChildren<RowProps>) => (
  <SimpleButtonView {...button}>
    {hasIcon && (
      <View style={style.icon}>
        <AnimatedImageView
          image={option.icon_url}
          icon={option.icon}
          color={style.text.color}
          removeSkeleton
          containerStyle={style.icon}
        />
      </View>
    )}
    <ThemedText textStyle={style.text}>{option.title}</ThemedText>
    {children}
    {hasArrow && <AnimatedImageView icon="kq-arrow-right" color={style.text.color} containerStyle={style.arrow} />}
  </SimpleButtonView>
);

/** What the studio offers besides its menu, then the way in or out of the account and the choice of language. */
export const RoutesListComponent = appView(AppConfiguration.ComponentNames.routesList, getStyle, {
  viewModel: IRoutesListViewModelType,
})((props: RoutesListProps & BoundProps<typeof getStyle> & { viewModel: IRoutesListViewModel }) => {
  const { viewModel, style, itemStyle, onPress, onLoadingStart, onLoadingEnd, onError } = props;
  const { items, login_option, language_option } = viewModel.viewData;
  const host = { onPress, onLoadingStart, onLoadingEnd, onError };
  const init = useEffectEvent(() => void viewModel.onInit(host));
  useEffect(() => init(), []);

  const options = login_option ? [...items, login_option] : items;
  const language = language_option?.selected_option;
  const look = {
    style,
    hasIcon: items.some(({ icon, icon_url }) => icon || icon_url),
    hasArrow: !props.hideArrow,
  };
  return (
    <>
      {options.map((option, index) => {
        const hasBorder = !props.hideBorder && (!!language_option || index < options.length - 1);
        return (
          <Row
            key={option.id}
            {...look}
            option={option}
            testID={option.screen_name}
            containerStyle={[style.item, hasBorder && style.border, itemStyle]}
            onPress={() => viewModel.navigateToMenuOption(option, host)}
          />
        );
      })}
      {language_option && (
        <Row
          {...look}
          option={language_option}
          testID="languages"
          containerStyle={[style.item, itemStyle]}
          onPress={() => viewModel.navigateToLanguageOption(host)}
        >
          {language && (
            <>
              <AnimatedImageView
                image={language.icon_url}
                resizeMode="contain"
                removeSkeleton
                containerStyle={style.flag}
              />
              <ThemedText textStyle={style.caption}>{language.title}</ThemedText>
            </>
          )}
        </Row>
      )}
    </>
  );
});
