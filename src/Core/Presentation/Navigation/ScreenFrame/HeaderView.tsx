import { Keyboard, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import { getIsLandscape, getScreenOffset, type Size } from '#/Core/Frame/Theme/screen';
import {
  PressableButtonView,
  type PressableButtonProps,
} from '#/Core/Presentation/Components/Buttons/PressableButtonView';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { H5View } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PressArea } from '#/Platform/Press/PressArea';
import { HeaderButtonView } from './HeaderButtonView';

interface HeaderProps {
  /** Called with true by the back or close button. */
  onBack?: (canGoBack: boolean) => unknown;
  hideBackButton?: boolean;
  isDismissButton?: boolean;
  /** Of the buttons and the title. */
  tintColor?: string;
  interactions?: Interaction[];
  /** Stands below the buttons. */
  title?: string;
  /** The back or close button stands at the right, the others at the left. */
  reverseHeader?: boolean;
  /** The header floats over the content. */
  headerTransparent?: boolean;
  /** The box of the buttons gets no layout of its own. */
  removeHeaderEndStyle?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  headerStartStyle?: StyleProp<ViewStyle>;
  headerEndStyle?: StyleProp<ViewStyle>;
}

const getStyle = (_theme: StyleTheme, _media: MediaQuery, _window: Size, props: HeaderProps) => {
  const { headerTransparent, reverseHeader, tintColor } = props;
  const { top, left, right } = getScreenOffset().value;
  const isLandscape = getIsLandscape().value;
  const floating: ViewStyle = { position: 'absolute', top, width: '100%', zIndex: 1 };
  const end: ViewStyle = {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: reverseHeader ? 'row-reverse' : 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    rowGap: 10,
  };
  const header: ViewStyle = {
    flexDirection: reverseHeader ? 'row-reverse' : 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: 10,
    minHeight: 64,
    paddingVertical: 10,
    paddingHorizontal: 15,
  };
  const title: TextStyle = {
    textAlign: 'center',
    marginBottom: 20,
    paddingHorizontal: 15,
    // Without a given colour the schemes decide, as for all texts.
    ...(tintColor && { color: tintColor }),
  };
  return {
    container: {
      ...(headerTransparent && floating),
      ...(isLandscape && { paddingTop: 10, paddingLeft: left, paddingRight: right }),
      ...(headerTransparent && !isLandscape && { paddingTop: 5 }),
      ...StyleSheet.flatten(props.containerStyle),
    },
    header,
    start: {},
    end: props.removeHeaderEndStyle ? {} : end,
    title,
  };
};

/** The header of screens above which the navigator draws none. */
export const HeaderView = kitView(
  Configuration.ComponentNames.header,
  getStyle,
)((props: HeaderProps & BoundProps<typeof getStyle>) => {
  const { style, tintColor, interactions = [], title } = props;
  return (
    <PressArea accessible={false} tabIndex={-1} onPress={() => Keyboard.dismiss()} style={style.container}>
      <View style={style.header}>
        <View style={[style.start, props.headerStartStyle]}>
          {!props.hideBackButton && (
            <HeaderButtonView
              canGoBack
              forceShow
              isDismissButton={props.isDismissButton}
              tintColor={tintColor}
              containerStyle={styles.back}
              onPress={props.onBack}
            />
          )}
        </View>
        <View style={[style.end, props.headerEndStyle]}>
          {interactions.map((interaction, index) => (
            <HeaderInteraction
              key={interaction.action ?? interaction.text}
              interaction={interaction}
              color={tintColor}
              style={index < interactions.length - 1 && (props.reverseHeader ? styles.mirrored : styles.apart)}
            />
          ))}
        </View>
      </View>
      {title ? (
        <H5View aria-level={1} textStyle={[style.title, props.titleStyle]}>
          {title}
        </H5View>
      ) : null}
    </PressArea>
  );
});

function HeaderInteraction(props: { interaction: Interaction; color?: string; style: StyleProp<ViewStyle> }) {
  const { interaction } = props;
  const { type = 'dense', action, text } = interaction;
  const { icon, image, containerStyle } = interaction as {
    icon?: string;
    image?: string;
    containerStyle?: PressableButtonProps['containerStyle'];
  };
  return (
    <PressableButtonView
      type={type}
      action={action}
      text={text}
      color={props.color}
      iconLeft={icon}
      imageLeft={image}
      containerStyle={[props.style, containerStyle]}
      onPress={() => interaction.onPress?.()}
    />
  );
}

const styles = StyleSheet.create({
  back: { marginLeft: 0, marginRight: 0 },
  apart: { marginRight: 10 },
  mirrored: { marginLeft: 10 },
});
