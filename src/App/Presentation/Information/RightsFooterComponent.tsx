import { useEffect, useState } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import type { MediaQuery } from '../../../Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '../../../Core/Frame/Binding/types';
import { getColorScheme } from '../../../Core/Frame/Theme/colorScheme';
import type { Size } from '../../../Core/Frame/Theme/screen';
import { FadeView } from '../../../Core/Presentation/Components/Motion/FadeView';
import { BoldView, SmallView } from '../../../Core/Presentation/Components/Texts/typographicViews';
import { PressArea } from '../../../Platform/PressArea';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';

import { IRightsFooterViewModelType, type IRightsFooterViewModel } from './types';

interface RightsFooterProps {
  /** "simple": the two links alone, one below the other. */
  type?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** The host shows that a page is on its way, and what went wrong with it. */
  onLoadingStart?: () => void;
  onLoadingEnd?: () => void;
  onError?: (error: Error) => void;
}

const getStyle = ({ colors }: StyleTheme, media: MediaQuery, _window: Size, props: RightsFooterProps) => {
  const color = getColorScheme().value.scheme === 'dark' ? '#fff' : '#687d96';
  const small: TextStyle = { fontSize: 10, lineHeight: 12 };
  return {
    container: {
      display: 'none',
      ...media.sm({ display: 'flex' }),
      ...StyleSheet.flatten(props.containerStyle),
    } as ViewStyle,
    content: {
      flexDirection: props.type === 'simple' ? 'column' : 'row',
      alignItems: 'center',
      justifyContent: 'center',
    } as ViewStyle,
    rights: { ...small, marginRight: 16, color } as TextStyle,
    link: { ...small, color: colors?.secondary_color || '#2353af' } as TextStyle,
    separator: { width: 1, height: 12, marginHorizontal: 8, backgroundColor: color } as ViewStyle,
  };
};

/** Whose application it is, and the pages that customers agree to. For windows that have room for it. */
export const RightsFooterComponent = appView(AppConfiguration.ComponentNames.rightsFooter, getStyle, {
  viewModel: IRightsFooterViewModelType,
})((props: RightsFooterProps & BoundProps<typeof getStyle> & { viewModel: IRightsFooterViewModel }) => {
  const { viewModel, style, localization, onLoadingStart, onLoadingEnd, onError } = props;
  const [isLoaded, setIsLoaded] = useState(false);
  useEffect(() => {
    void viewModel.load().then(() => setIsLoaded(true));
  }, [viewModel]);

  const open = async (navigate: () => Promise<unknown>) => {
    onLoadingStart?.();
    try {
      await navigate();
      onLoadingEnd?.();
    } catch (error) {
      onLoadingEnd?.();
      onError?.(error as Error);
    }
  };
  const drawLink = (text: string, navigate: () => Promise<unknown>) => (
    <PressArea role="link" hitSlop={16} onPress={() => void open(navigate)}>
      <BoldView textStyle={style.link}>{text}</BoldView>
    </PressArea>
  );
  const isSimple = props.type === 'simple';
  const name = viewModel.viewData.text || 'Halvern';
  const rights = localization.all_rights_reserved || 'All Rights Reserved';
  return (
    <FadeView visible={isLoaded} duration={100} style={style.container}>
      <View style={style.content}>
        {!isSimple && (
          <SmallView textStyle={style.rights}>{`© ${new Date().getFullYear()} ${name}. ${rights}`}</SmallView>
        )}
        {drawLink(localization.terms_and_conditions || 'Terms and Conditions', () =>
          viewModel.navigateToLicenseAgreement(),
        )}
        {!isSimple && <View style={style.separator} />}
        {drawLink(localization.privacy_policy || 'Privacy Policy', () => viewModel.navigateToPrivacyPolicy())}
      </View>
    </FadeView>
  );
});
