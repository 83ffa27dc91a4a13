import type { PropsWithChildren } from 'react';
import type { ViewStyle } from 'react-native';
import { useObservable } from '#/Core/Frame/Observables/useObservable';
import { getScreenOffset } from '#/Core/Frame/Theme/screen';
import { SidebarView } from '#/Core/Presentation/Components/Overlays/SidebarView';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { BaseScreenComponent } from './BaseScreenComponent';
import type { BaseScreenProps, ScreenNavigation } from './types';

type Props = PropsWithChildren<BaseScreenProps & { navigation: ScreenNavigation }>;

/**
 * The frame of a screen in a panel over the page below. The system's way back and Escape close it as its button does,
 * but not while it is loading. Its route is a "transparentModal".
 */
export function SidePanelScreenView({ children, ...frame }: Props) {
  const { top } = useObservable(getScreenOffset());
  const page: ViewStyle = { minHeight: '100%', paddingTop: top };
  const close = (): void => {
    if (!frame.loading) frame.navigation.goBack();
  };
  return (
    <SidebarView visible align="right" onRequestClose={close}>
      <AnimatedScrollView contentContainerStyle={page} extraHeight={120} extraScroll={20}>
        <BaseScreenComponent {...frame} presentation="transparentModal" isDismissButton reverseHeader>
          {children}
        </BaseScreenComponent>
      </AnimatedScrollView>
    </SidebarView>
  );
}
