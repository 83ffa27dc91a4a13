import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type ViewStyle, type ViewInstance } from 'react-native';
import { SignTabs } from '#/Auth/AuthConfig';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { getScreenOffset, getWindowSize } from '#/Core/Frame/Theme/screen';
import { ThemeContext } from '#/Core/Frame/Theme/ThemeContext';
import type { Scheme } from '#/Core/Frame/Theme/types';
import { LoadingPopUpView } from '#/Core/Presentation/Components/Overlays/LoadingPopUpView';
import { ErrorPopUpView } from '#/Core/Presentation/Navigation/PopUps/ErrorPopUpView';
import { HeaderView } from '#/Core/Presentation/Navigation/ScreenFrame/HeaderView';
import { useWayBack } from '#/Core/Presentation/Navigation/useWayBack';
import { focusHeading } from '#/Platform/Focus/focusHeading';
import { PageHeading } from '#/Platform/Focus/PageHeading';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { BackgroundComponent } from '../Welcome/BackgroundComponent';
import { SignFooterView } from '../Welcome/SignFooterView';
import { WelcomeScreenComponent } from '../Welcome/WelcomeScreenComponent';
import { SignFormsView } from './SignFormsView';
import { ISignScreenViewModelType, type ISignScreenViewModel, type SignRouteParams } from './types';
import { useCrossFade } from './useCrossFade';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  container: { flex: 1 } as ViewStyle,
  header: { paddingTop: getScreenOffset().value.top } as ViewStyle,
  shellContainer: { padding: 10, ...media.sm({ padding: 20, justifyContent: 'center' }) } as ViewStyle,
  content: { minHeight: '100%' } as ViewStyle,
  /** "dark" for businesses that have a dark ground here. */
  theme: { scheme: 'default' } as Scheme,
});

interface Props extends BoundProps<typeof getStyle> {
  navigation: Pick<NavigationProp<ParamListBase>, 'canGoBack' | 'setParams'>;
  route: { name: string; params?: SignRouteParams };
  viewModel: ISignScreenViewModel;
}

/** Where customers sign in or up: a welcome, and both forms as tabs. */
export const SignScreenComponent = authView(
  AuthConfiguration.ComponentNames.signScreen,
  getStyle,
  { viewModel: ISignScreenViewModelType },
  { isPage: true },
)(({ navigation, route, viewModel, style, localization }: Props) => {
  const { tab, hasDismiss, error } = viewModel.viewData;
  const { params } = route;
  useEffect(() => viewModel.onRouteParams(params), [viewModel, params]);
  const dismiss = () => void viewModel.onDismissAuth();
  const [hasWelcome] = useState(params?.screen === SignTabs.Welcome);
  const showWelcome =
    hasWelcome && tab !== SignTabs.Welcome && (() => navigation.setParams({ screen: SignTabs.Welcome }));
  const goBack = () => void viewModel.onDismissAuth(true);
  // Closing the screen alone would not answer what has asked for the sign-in. Where nothing lies before it there is
  // nothing to close: back leads from a form to the welcome, and not out of the application.
  useWayBack(viewModel.hasWayBack || navigation.canGoBack() ? goBack : showWelcome || undefined);

  const [height, setHeight] = useState(() => getWindowSize().value.window.height);
  const [isWelcome, opacity] = useCrossFade(tab === SignTabs.Welcome);
  const screen = useRef<ViewInstance>(null);
  const wasWelcome = useRef(isWelcome);
  useEffect(() => {
    if (isWelcome !== wasWelcome.current) focusHeading(screen.current!);
    wasWelcome.current = isWelcome;
  }, [isWelcome]);
  const light = style.theme.scheme === 'dark';
  // The colour of the screen until its picture is there: a screen below, or white texts on white, could not be told
  // apart from the form.
  const ground = { backgroundColor: light ? '#000' : getColorScheme().value.colors.background };
  const titles = {
    [SignTabs.SignIn]: localization.sign_in || 'Sign in',
    [SignTabs.SignUp]: localization.sign_up || 'Sign up',
  };
  const header = hasDismiss && (
    <HeaderView
      isDismissButton
      reverseHeader
      headerTransparent={isWelcome}
      containerStyle={isWelcome ? styles.floating : style.header}
      tintColor={light ? '#fff' : undefined}
      onBack={dismiss}
    />
  );
  return (
    <ThemeContext.Provider value={style.theme}>
      <View
        ref={screen}
        style={[ground, style.container]}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {/* The welcome has a heading of its own. */}
        <PageHeading title={tab === SignTabs.Welcome ? undefined : titles[tab]} />
        <BackgroundComponent />
        {/* One for the welcome and the forms: a press may last while they change, and a new button would lose it. */}
        {header}
        <Animated.View style={[styles.layer, { opacity }, !isWelcome && styles.hidden]}>
          <WelcomeScreenComponent height={height} />
        </Animated.View>
        {!isWelcome && (
          <Animated.View style={[styles.layer, { opacity }, !hasDismiss && [style.header, styles.withoutHeader]]}>
            <SignFormsView route={route} viewModel={viewModel} titles={titles} style={style} light={light} />
          </Animated.View>
        )}
        <SignFooterView />
        <LoadingPopUpView visible={viewModel.isBusy} />
        <ErrorPopUpView visible={!!error} description={error} onDismiss={viewModel.onErrorDismiss} />
      </View>
    </ThemeContext.Provider>
  );
});

const styles = StyleSheet.create({
  layer: { flex: 1 },
  /** The button stands where it does above the forms. */
  floating: { paddingTop: 0 },
  withoutHeader: { marginTop: 15 },
  hidden: { display: 'none' },
});
