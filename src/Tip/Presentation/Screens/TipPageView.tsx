import type { PropsWithChildren } from 'react';
import { View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import type { ILeavingViewModel, OpeningViewData } from '../types';
import { useTipHeight } from './layoutState';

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
  viewModel: ILeavingViewModel & { viewData: OpeningViewData; onErrorDismiss: () => void };
  /** At least as high as the screen. */
  isWhole?: boolean;
  style: { content: ViewStyle };
}

/** The frame of the screens of a tip. It scrolls, and tells how high its content is. */
export function TipPageView({ viewModel, defaultName, isWhole, style, children, ...props }: PropsWithChildren<Props>) {
  const { navigation, route } = props;
  const { loading, error } = viewModel.viewData;
  const measure = useTipHeight(route?.name ?? defaultName);
  const height: ViewStyle | false = !!isWhole && { flexGrow: 1 };
  return (
    <BaseScreenComponent
      hideHeader
      navigation={navigation}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
      onDismiss={viewModel.onDismiss}
    >
      <SafeAreaView style={{ flex: 1 }}>
        <AnimatedScrollView contentContainerStyle={height}>
          <View style={[style.content, height]} onLayout={measure}>
            {children}
          </View>
        </AnimatedScrollView>
      </SafeAreaView>
    </BaseScreenComponent>
  );
}
