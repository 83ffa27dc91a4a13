/*
 * Draws the configured logo in a box whose size does not depend on the image, and tells its owner
 * how that went. A loaded image reports through `onLoad`; a failed or missing one through
 * `onError`. `WelcomeScreenComponent` relies on hearing one of the two to begin its intro early.
 */
import { type PropsWithChildren, useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { isLow } from '#/Core/Frame/Theme/screen';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { getLogoSize } from './logoSize';

interface LogoProps {
  containerStyle?: StyleProp<ViewStyle>;
  logoStyle?: StyleProp<ViewStyle>;
  onLoad?: () => void;
  /** There is no logo to see. Without an error where none is configured. */
  onError?: (error?: unknown) => void;
}

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  container: { width: '100%', alignItems: 'center' } as ViewStyle,
  logo: { ...getLogoSize(media), marginBottom: isLow() ? 10 : 30 } as ViewStyle,
});

/** The business's logo, with whatever stands below it. The studio's theme knows it as a part of the background. */
export const LogoView = authView(
  AuthConfiguration.ComponentNames.background,
  getStyle,
)((props: PropsWithChildren<LogoProps> & BoundProps<typeof getStyle>) => {
  const { style, onLoad, onError } = props;
  const logo = props.assets.images?.logo_url;
  // Goes from true to false once and never back while this view lives. Only the image is taken out
  // then: its box stays, so the children below don't move.
  const [canBeShown, setCanBeShown] = useState(true);
  // Calls the newest `onError` without being a dependency, so a callback made anew at each render
  // doesn't repeat the report.
  const tellOfAbsence = useEffectEvent(() => onError?.());
  // Without a logo no image is mounted that could report anything, so the effect has to.
  useEffect(() => {
    if (!logo) tellOfAbsence();
  }, [logo]);

  return (
    <View style={[style.container, props.containerStyle]}>
      <View style={[style.logo, props.logoStyle]}>
        {!!logo && canBeShown && (
          <AnimatedImageView
            image={logo}
            resizeMode="contain"
            removeSkeleton
            containerStyle={StyleSheet.absoluteFill}
            onLoad={onLoad}
            onError={(error) => {
              setCanBeShown(false);
              onError?.(error);
            }}
          />
        )}
      </View>
      {props.children}
    </View>
  );
});
