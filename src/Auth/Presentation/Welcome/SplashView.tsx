/*
 * Shows the picture without the film, and the logo centred over it. The logo's box comes from
 * `getLogoSize`, as on the welcome screen, so that one can follow the other without a jump.
 */
import { useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getWindowSize } from '#/Core/Frame/Theme/screen';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { BackgroundComponent } from './BackgroundComponent';
import { getLogoSize } from './logoSize';
import { LogoView } from './LogoView';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  container: { flex: 1, backgroundColor: '#fff' } as ViewStyle,
  logo: { ...getLogoSize(media), maxWidth: '100%', ...media.md({ maxWidth: 400 }) } as ViewStyle,
});

/** The logo in the middle of the window, where the platform's splash screen had it and the welcome screen takes it over. */
export const SplashView = authView(
  AuthConfiguration.ComponentNames.splashScreen,
  getStyle,
)(({ style }: BoundProps<typeof getStyle>) => {
  // Measured once, at the first render. A window 800 high and a logo of 140 give (800 - 140) / 2 =
  // 330, the same sum as `middle` in `useIntro`. The height must be a number: a percentage would
  // become NaN.
  const [top] = useState(() => (getWindowSize().value.window.height - Number(style.logo.height)) / 2);
  return (
    <View style={style.container}>
      <BackgroundComponent disabledVideo />
      <LogoView containerStyle={{ marginTop: top }} logoStyle={style.logo} />
    </View>
  );
});
