import type { NativeStackHeaderBackProps, NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import type { ImageSource } from '#/Core/Frame/Contracts/images';
import { HeaderButtonView } from './HeaderButtonView';
import type { ScreenHeaderProps, ScreenHeaderStyle } from './types';

type Presentation = NativeStackNavigationOptions['presentation'];

/** Screens that are presented so draw their header themselves. */
const modals = new Set<Presentation>(['modal', 'transparentModal', 'fullScreenModal']);

export const isModal = (presentation: string | undefined): presentation is NonNullable<Presentation> =>
  modals.has(presentation as Presentation);

/**
 * How the browser lays the header out: clear of the edge, and a long title leaves the buttons their room. Phones have
 * bars of their own, which don't know these.
 */
const browserLayout = {
  headerLeftContainerStyle: { paddingLeft: 20 },
  headerTitleContainerStyle: { flexShrink: 1 },
  headerRightContainerStyle: { flexBasis: 'auto', paddingLeft: 20 },
} as NativeStackNavigationOptions;

/** What the navigator passes to the buttons of its header. */
type Given = Pick<NativeStackHeaderBackProps, 'canGoBack' | 'tintColor'>;

/** iOS puts the buttons of each side on a plate of glass, also where there are none. */
const plainGround: NativeStackNavigationOptions = {
  headerLeftBackgroundVisible: false,
  headerRightBackgroundVisible: false,
};

/** An empty title would be a heading all the same. */
const noTitle = () => null;

/** The navigator's header as a screen wants it. */
export function getOptions(
  props: ScreenHeaderProps & { style: ScreenHeaderStyle },
  dismiss: (canGoBack: boolean) => void,
): NativeStackNavigationOptions {
  const { presentation, hideBackButton, reverseHeader, interactions = [], style } = props;
  // A swipe would leave without asking the screen.
  const gesture = props.onDismiss && { gestureEnabled: false };
  if (isModal(presentation)) return { headerShown: false, presentation, ...gesture };

  // Only this much of what is given: the rest tells the previous screen's address, with its params.
  const back = ({ canGoBack, tintColor }: Given) =>
    !hideBackButton && (
      <HeaderButtonView
        canGoBack={canGoBack}
        forceShow={props.forceCanBack}
        isDismissButton={props.isDismissButton}
        icon={props.backIcon}
        image={props.backImage}
        tintColor={style.button.tintColor || tintColor}
        onPress={dismiss}
      />
    );
  const buttons = ({ tintColor }: Given) =>
    interactions.map(({ action, text, icon, image, ...interaction }) => (
      <HeaderButtonView
        key={action ?? text}
        aria-label={text || action}
        forceShow
        icon={icon as string | undefined}
        // The studio's picture is that of the back button.
        image={(image as ImageSource) ?? null}
        tintColor={style.button.tintColor || tintColor}
        onPress={() => interaction.onPress?.()}
      />
    ));
  const [start, end] = reverseHeader ? [buttons, back] : [back, buttons];
  const { transparent, ...headerStyle } = style.header;
  return {
    ...browserLayout,
    ...plainGround,
    headerShown: !props.hideHeader,
    headerTitle: props.title || noTitle,
    headerTransparent: transparent,
    headerStyle,
    gestureEnabled: true,
    ...gesture,
    headerTitleStyle: StyleSheet.flatten([
      style.title,
      props.titleStyle,
    ]) as NativeStackNavigationOptions['headerTitleStyle'],
    // Always there, be it empty: the navigator would otherwise draw a back link of its own.
    headerLeft: (given) => <View style={style.headerRight}>{start(given)}</View>,
    headerRight: (given) => <View style={style.headerRight}>{end(given)}</View>,
    ...props.options,
  };
}
