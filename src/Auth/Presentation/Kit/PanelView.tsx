import type { PropsWithChildren, ReactNode } from 'react';
import { Animated, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { FoldView } from '#/Core/Presentation/Components/Motion/FoldView';
import { useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';

interface Props {
  expanded: boolean;
  CollapseComponent?: ReactNode;
  ExpandComponent?: ReactNode;
  /** It never gets lower than this, also on the way from one content to the other. */
  minHeight?: number;
}

/** Shows one of two contents. Both stay as they are meanwhile, with what was typed in them. */
export const PanelView = authView(AuthConfiguration.ComponentNames.panel)((
  props: Props & BoundProps<{ container?: ViewStyle; body?: ViewStyle }>,
) => {
  const { expanded, CollapseComponent, ExpandComponent, minHeight = 0, style } = props;
  return (
    <View style={[{ minHeight }, style.container]}>
      <Content isShown={!expanded} style={style.body}>
        {CollapseComponent}
      </Content>
      <Content isShown={expanded} style={style.body}>
        {ExpandComponent}
      </Content>
    </View>
  );
});

const DURATION = 200;

/** Goes first, and comes only when the other one has gone. */
function Content({ isShown, style, children }: PropsWithChildren<{ isShown: boolean; style?: ViewStyle }>) {
  const target = isShown ? 1 : 0;
  const delay = isShown ? DURATION : 0;
  const opacity = useMotionTo(target, { initialValue: target, duration: DURATION, delay, nativeDriver: true });
  return (
    <FoldView isOpen={isShown} duration={DURATION}>
      <Animated.View style={[style, { opacity }]}>{children}</Animated.View>
    </FoldView>
  );
}
