import { type PropsWithChildren, useContext, useLayoutEffect } from 'react';
import { View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import type { ITipPageViewModel } from '../types';
import { TipFlexContext, useTipHeight } from './layoutState';
import { OpenTipContext } from './OpenTipContext';

export const getPageStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  content: { padding: 20, ...media.md({ width: '100%', maxWidth: 500, alignSelf: 'center' }) } as ViewStyle,
});

/** What the navigator gives. */
export interface TipScreenProps {
  navigation?: ScreenNavigation;
  route?: { name: string };
}

interface Props extends TipScreenProps {
  /** Under which its height is known when it has no route. */
  defaultName: string;
  viewModel: ITipPageViewModel;
  style: { content: ViewStyle };
}

/** The frame of the screens of a tip. It scrolls, and tells how high its content is. */
export function TipPageView({ viewModel, defaultName, style, children, ...props }: PropsWithChildren<Props>) {
  const { navigation, route } = props;
  const { loading, error, tipOptions } = viewModel.viewData;
  const open = useContext(OpenTipContext);
  useLayoutEffect(() => open && viewModel.follow(open), [viewModel, open]);
  const measure = useTipHeight(route?.name ?? defaultName);
  const isWhole = useContext(TipFlexContext);
  const height: ViewStyle | false = isWhole && { flexGrow: 1 };
  // Above a menu there is none at the bottom, and what holds the screens otherwise has a header.
  const { top = 0, bottom = 0 } = useContext(SafeAreaInsetsContext) ?? {};
  return (
    <BaseScreenComponent
      hideHeader
      navigation={navigation}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
      onDismiss={viewModel.onDismiss}
    >
      <AnimatedScrollView contentContainerStyle={[height, { paddingTop: isWhole ? top : 0, paddingBottom: bottom }]}>
        <View style={[style.content, height]} onLayout={measure}>
          {tipOptions && children}
        </View>
      </AnimatedScrollView>
    </BaseScreenComponent>
  );
}
