import { type PropsWithChildren, useContext } from 'react';
import { View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import { useObservable } from '#/Core/Frame/Observables/useObservable';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import type { ILeavingViewModel } from '../types';
import { TipFlexState, useTipHeight } from './layoutState';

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
  viewModel: ILeavingViewModel & { viewData: LoadingViewData; onErrorDismiss: () => void };
  style: { content: ViewStyle };
}

/** The frame of the screens of a tip. It scrolls, and tells how high its content is. */
export function TipPageView({ viewModel, defaultName, style, children, ...props }: PropsWithChildren<Props>) {
  const { navigation, route } = props;
  const { loading, error } = viewModel.viewData;
  const measure = useTipHeight(route?.name ?? defaultName);
  const isWhole = useObservable(TipFlexState);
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
          {children}
        </View>
      </AnimatedScrollView>
    </BaseScreenComponent>
  );
}
