import type { PropsWithChildren } from 'react';
import type { ModalProps, StyleProp, ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getScreenOffset } from '#/Core/Frame/Theme/screen';
import { CardView } from '../Cards/CardView';
import { kitView } from '../Kit/kitView';
import { AnimatedScrollView } from '../Scrolling/AnimatedScrollView';
import { WindowModal } from './WindowModal';

interface ModalViewProps {
  visible?: boolean;
  /** See `WindowModal`. */
  'aria-label'?: string;
  /** "fade" when absent. */
  animationType?: ModalProps['animationType'];
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  cardStyle?: StyleProp<ViewStyle>;
  cardBodyStyle?: StyleProp<ViewStyle>;
}

const getStyle = () => {
  const { top, bottom, left, right } = getScreenOffset().value;
  return {
    container: {
      flex: 1,
      backgroundColor: 'rgba(0, 0, 0, 0.3)',
      // A card higher than the window would begin below the notch.
      paddingTop: top,
      paddingBottom: bottom,
      paddingLeft: left,
      paddingRight: right,
    },
    content: { padding: 20, alignItems: 'center', justifyContent: 'center', minHeight: '100%' },
  } as const;
};

/** A card above the dimmed window. Only what it holds can close it: there has to be a button. */
export const ModalView = kitView(
  Configuration.ComponentNames.modal,
  getStyle,
)((props: PropsWithChildren<ModalViewProps> & BoundProps<typeof getStyle>) => (
  <WindowModal visible={!!props.visible} aria-label={props['aria-label']} animationType={props.animationType}>
    <AnimatedScrollView
      containerStyle={[props.style.container, props.containerStyle]}
      contentContainerStyle={[props.style.content, props.contentStyle]}
    >
      <CardView containerStyles={props.cardStyle} bodyStyles={props.cardBodyStyle}>
        {props.children}
      </CardView>
    </AnimatedScrollView>
  </WindowModal>
));
