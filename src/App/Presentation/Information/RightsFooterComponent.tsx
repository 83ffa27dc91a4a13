import { useEffect } from 'react';
import { Animated, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import type { Size } from '#/Core/Frame/Theme/screen';
import { useAnimation } from '#/Core/Presentation/Components/Motion/useAnimation';
import { BoldView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PressArea } from '#/Platform/PressArea';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import type { OpeningHost } from '../types';
import { IRightsFooterViewModelType, type IRightsFooterViewModel } from './types';

interface RightsFooterProps extends OpeningHost {
  /** "simple": the two links alone, one below the other. */
  type?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

const getStyle = ({ colors }: StyleTheme, media: MediaQuery, _window: Size, props: RightsFooterProps) => {
  const color = getColorScheme().value.scheme === 'dark' ? '#fff' : '#687d96';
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
  useEffect(() => {
    void viewModel.load().then(() => fade(1));
  }, [viewModel, fade]);

  const drawLink = (text: string, onPress: () => unknown) => (
    <PressArea role="link" style={style.link} onPress={onPress}>
      <BoldView textStyle={style.linkText}>{text}</BoldView>
    </PressArea>
  );
  const isSimple = props.type === 'simple';
  const name = viewModel.viewData.text || 'Halvern';
  const rights = localization.all_rights_reserved || 'All Rights Reserved';
  return (
    <Animated.View style={[style.container, props.containerStyle, { opacity }]}>
      {!isSimple && (
        <SmallView textStyle={style.rights}>{`© ${new Date().getFullYear()} ${name}. ${rights}`}</SmallView>
      )}
      {drawLink(localization.terms_and_conditions || 'Terms and Conditions', () =>
        viewModel.navigateToLicenseAgreement(props),
      )}
      {!isSimple && <View style={style.separator} />}
      {drawLink(localization.privacy_policy || 'Privacy Policy', () => viewModel.navigateToPrivacyPolicy(props))}
    </Animated.View>
  );
});
