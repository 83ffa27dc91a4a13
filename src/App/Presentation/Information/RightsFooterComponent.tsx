import { useEffect } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';
import { useNearestScheme } from '#/Core/Frame/Theme/ThemeContext';
import { useAnimation } from '#/Core/Presentation/Components/Motion/useAnimation';
import { BoldView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PressArea } from '#/Platform/Press/PressArea';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import type { OpeningHost } from '../types';
import { IRightsFooterViewModelType, type IRightsFooterViewModel } from './types';

/**
 * Any `type` other than "simple", a missing one included, gives the full row with rights and
 * separator.
 */
interface RightsFooterProps extends OpeningHost {
  /** "simple": the two links alone, one below the other. */
  type?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * The spread of `media.sm` has to come after `display: 'none'`, because the later key wins. A
 * window 575 wide keeps the footer hidden, and one 576 wide shows it.
 */
const getStyle = ({ colors }: StyleTheme, media: MediaQuery, _window: Size, props: RightsFooterProps) => {
  // Shared by the rights and the separator, so that the line matches the text beside it.
  const color = '#687d96';
  const small: TextStyle = { fontSize: 10, lineHeight: 12 };
  return {
    container: {
      display: 'none',
      flexDirection: props.type === 'simple' ? 'column' : 'row',
      alignItems: 'center',
      justifyContent: 'center',
      ...media.sm({ display: 'flex' }),
    } as ViewStyle,
    rights: { ...small, flexShrink: 1, marginRight: 16, color } as TextStyle,
    link: { minHeight: 44, justifyContent: 'center' } as ViewStyle,
    linkText: { ...small, color: colors?.secondary_color || '#2353af' } as TextStyle,
    separator: { width: 1, height: 12, marginHorizontal: 8, backgroundColor: color } as ViewStyle,
  };
};

/** Whose application it is, and the pages that customers agree to. For windows that have room for it. */
export const RightsFooterComponent = appView(AppConfiguration.ComponentNames.rightsFooter, getStyle, {
  viewModel: IRightsFooterViewModelType,
})((props: RightsFooterProps & BoundProps<typeof getStyle> & { viewModel: IRightsFooterViewModel }) => {
  const { viewModel, style, localization } = props;
  const [opacity, fade] = useAnimation({ duration: 100 });
  // The fade starts only after `load` has finished, when the name is already in the view data, so
  // the fallback name does not flash up first.
  useEffect(() => {
    void viewModel.load().then(() => fade(1));
  }, [viewModel, fade]);

  // The sign-in has dark ground in bright applications too.
  const isOnDark = useNearestScheme() === 'dark';

  const drawLink = (text: string, onPress: () => unknown) => (
    <PressArea role="link" style={style.link} onPress={onPress}>
      <BoldView textStyle={[style.linkText, isOnDark && onDark.text]}>{text}</BoldView>
    </PressArea>
  );
  const isSimple = props.type === 'simple';
  // `||` rather than `??`, because the view model uses an empty text for a name that is not known.
  const name = viewModel.viewData.text || 'Halvern';
  const rights = localization.all_rights_reserved || 'All Rights Reserved';
  return (
    <Animated.View style={[style.container, props.containerStyle, { opacity }]}>
      {!isSimple && (
        <SmallView
          textStyle={[style.rights, isOnDark && onDark.text]}
        >{`© ${new Date().getFullYear()} ${name}. ${rights}`}</SmallView>
      )}
      {drawLink(localization.terms_and_conditions || 'Terms and Conditions', () =>
        viewModel.navigateToLicenseAgreement(props),
      )}
      {!isSimple && <View style={[style.separator, isOnDark && onDark.separator]} />}
      {drawLink(localization.privacy_policy || 'Privacy Policy', () => viewModel.navigateToPrivacyPolicy(props))}
    </Animated.View>
  );
});

/**
 * Stands below the component that uses it, which works because it is read only on drawing, after
 * the whole module has run.
 */
const onDark = StyleSheet.create({ text: { color: '#fff' }, separator: { backgroundColor: '#fff' } });
