/*
 * Joins two independent courses: `useIntro` decides when the lower part appears and how it moves,
 * and the view model decides what stands in it. The logo's success or failure sets
 * `isLogoSettled`, which starts the intro's shorter wait; `hasBegun` then mounts the lower part,
 * and `arrival` drives its opacity and slide. Within it, a cross-fade leads from the list of
 * regions to the buttons once a region has been entered.
 */
import { useState } from 'react';
import { Animated, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getWindowSize, isLow } from '#/Core/Frame/Theme/screen';
import { ThemeContext } from '#/Core/Frame/Theme/ThemeContext';
import type { Scheme } from '#/Core/Frame/Theme/types';
import { PressableButtonView } from '#/Core/Presentation/Components/Buttons/PressableButtonView';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { LoadingPopUpView } from '#/Core/Presentation/Components/Overlays/LoadingPopUpView';
import { H1View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ShellView } from '#/Core/Presentation/Navigation/ScreenFrame/ShellView';
import { ProfilesListComponent } from '#/Core/Presentation/Navigation/Screens/ProfilesList/ProfilesListComponent';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { TextButtonView } from '../Kit/TextButtonView';
import { useCrossFade } from '../Sign/useCrossFade';
import { getLogoSize } from './logoSize';
import { LogoView } from './LogoView';
import { IWelcomeScreenViewModelType, type IWelcomeScreenViewModel } from './types';
import { useIntro } from './useIntro';

/**
 * Top padding would add to the margin that `useIntro` computes, and the logo would stand lower
 * than on the splash screen. On low screens the button keeps a bottom margin of 0 even where
 * `media.sm` applies. `theme` is no view style: it travels with the styles so that it can be
 * overridden like them, and is handed to `ThemeContext`.
 */
const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  container: { paddingTop: 0 } as ViewStyle,
  logo: getLogoSize(media) as ViewStyle,
  body: { flexGrow: 1, marginBottom: isLow() ? 10 : 40 } as ViewStyle,
  title: { marginBottom: 0, fontWeight: '300', textAlign: 'center' } as TextStyle,
  footer: { overflow: 'hidden' } as ViewStyle,
  footerAction: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 8,
  } as ViewStyle,
  caption: { marginRight: 3, marginBottom: 4 } as TextStyle,
  button: { marginBottom: 0, ...(!isLow() && media.sm({ marginBottom: 20 })) } as ViewStyle,
  /** "dark" for businesses that have a dark ground here. */
  theme: { scheme: 'default' } as Scheme,
});

type Style = ReturnType<typeof getStyle>;

interface WelcomeProps {
  /** The height that the screen has to fill. */
  height?: number;
}

interface Props extends WelcomeProps, BoundProps<typeof getStyle> {
  viewModel: IWelcomeScreenViewModel;
}

/** What new customers see first: the greeting, and the ways into the application. */
export const WelcomeScreenComponent = authView(AuthConfiguration.ComponentNames.welcomeScreen, getStyle, {
  viewModel: IWelcomeScreenViewModelType,
})(({ height, viewModel, style, localization }: Props) => {
  // Comes straight from the view model. `loading` goes to the pop-up as it is, while the question
  // for a region first passes through the cross-fade.
  const { loading, isRequiringToSelectProfile } = viewModel.viewData;
  const [isLogoSettled, setIsLogoSettled] = useState(false);
  // Serves success and failure alike, since a missing logo must not hold up the buttons. Further
  // calls change nothing.
  const settleLogo = () => setIsLogoSettled(true);
  // A missing height or one of 0 falls back to the window's. With a height of 780 and a logo of
  // 140, `rest` is 780 / 6 = 130 and the middle is 320, so `distance` starts at 190 and runs to 0.
  // With 540 a sixth is only 90, and `rest` becomes 20.
  const { hasBegun, rest, distance, arrival } = useIntro(
    height || getWindowSize().value.window.height,
    Number(style.logo.height),
    isLogoSettled,
  );
  // What is drawn below follows `isAskingForRegion` and not the view data, so that the content and
  // its opacity belong together.
  const [isAskingForRegion, opacity] = useCrossFade(isRequiringToSelectProfile, 200);
  // Half arrived, the buttons are still 100 below their place and the regions 110. Both ranges end
  // at 0, so an exchange after the arrival doesn't shift the footer.
  const slide = arrival.interpolate({ inputRange: [0, 1], outputRange: [isAskingForRegion ? 220 : 200, 0] });

  return (
    <ThemeContext.Provider value={style.theme}>
      <ShellView size="sm" shellContentStyle={style.container}>
        <Animated.View style={{ marginTop: rest, transform: [{ translateY: distance }] }}>
          <LogoView logoStyle={style.logo} onLoad={settleLogo} onError={settleLogo}>
            <Animated.View style={{ opacity: arrival }}>
              <H1View textStyle={style.title}>{localization.title || localization.welcome || 'Welcome'}</H1View>
            </Animated.View>
          </LogoView>
        </Animated.View>
        <View style={style.body} />
        {/* The buttons are drawn as soon as they appear and not earlier: unseen, they must not be pressed, nor reached with the Tab key. */}
        {hasBegun && (
          <Animated.View
            style={[
              style.footer,
              isAskingForRegion && styles.wide,
              { opacity: arrival, transform: [{ translateY: slide }] },
            ]}
          >
            <Animated.View style={{ opacity }}>
              {isAskingForRegion ? (
                <ProfilesListComponent horizontal />
              ) : (
                <Buttons viewModel={viewModel} style={style} localization={localization} />
              )}
            </Animated.View>
          </Animated.View>
        )}
      </ShellView>
      <LoadingPopUpView visible={loading} />
    </ThemeContext.Provider>
  );
});

/**
 * Configured interactions take the place of both standard buttons; an empty list brings these
 * back. Each interaction is spread into its button, and its `onPress` is the one that the view
 * model has wrapped to show loading.
 */
function Buttons({ viewModel, style, localization }: Pick<Props, 'viewModel' | 'localization'> & { style: Style }) {
  const { interactions } = viewModel.viewData;
  if (interactions.length > 0) {
    // Two "book" entries in the first and third place get the keys "book:0" and "book:2".
    return interactions.map((interaction, place) => (
      // The same action may stand there twice, with other data.
      // eslint-disable-next-line react/no-array-index-key
      <PressableButtonView key={`${interaction.action}:${place}`} {...interaction} wrapperStyle={styles.interaction} />
    ));
  }
  // Empty translations count as missing and fall through to the next text. `signUp` and `signIn`
  // are arrow functions held in fields, so they can be passed on without losing `this`.
  return (
    <>
      <PrimaryButtonView
        text={localization.sign_up || 'SIGN UP'}
        wrapperStyle={style.button}
        onPress={viewModel.signUp}
      />
      <View style={style.footerAction}>
        <ParagraphView textStyle={style.caption}>
          {localization.login_description || localization.already_have_an_account || 'Already have an account?'}
        </ParagraphView>
        <TextButtonView text={localization.sign_in || 'Sign In'} onPress={viewModel.signIn} />
      </View>
    </>
  );
}

/**
 * The footer clips what overflows it, so a list that is to reach further needs a wider footer: -20
 * on both sides adds 40 to its width.
 */
const styles = StyleSheet.create({
  /** The regions scroll from edge to edge of the column. */
  wide: { marginHorizontal: -20 },
  interaction: { marginBottom: 20 },
});
