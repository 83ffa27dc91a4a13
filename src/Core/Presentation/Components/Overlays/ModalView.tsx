import type { PropsWithChildren } from 'react';
import type { ModalProps, StyleProp, ViewStyle } from 'react-native';

import { Configuration } from '../../../Frame/Binding/Configuration';
import type { BoundProps } from '../../../Frame/Binding/types';
import { CardView } from '../Cards/CardView';
import { kitView } from '../Kit/kitView';
import { AnimatedScrollView } from '../Scrolling/AnimatedScrollView';

import { WindowModal } from './WindowModal';

interface ModalViewProps {
  visible?: boolean;
  /** "fade" when absent. */
  animationType?: ModalProps['animationType'];
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  cardStyle?: StyleProp<ViewStyle>;
  cardBodyStyle?: StyleProp<ViewStyle>;
}

const style = {
  container: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  content: { padding: 20, alignItems: 'center', justifyContent: 'center', minHeight: '100%' },
} as const;

/** A card above the dimmed window. Only what it holds can close it: there has to be a button. */
export const ModalView = kitView(
  Configuration.ComponentNames.modal,
  style,
)((props: PropsWithChildren<ModalViewProps> & BoundProps<typeof style>) => (
  <WindowModal visible={!!props.visible} animationType={props.animationType}>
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
