import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { AlternateView } from '#/Core/Presentation/Components/Motion/AlternateView';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';

interface Props {
  expanded: boolean;
  CollapseComponent?: ReactNode;
  ExpandComponent?: ReactNode;
  /** The panel never gets lower than this, also on the way from one content to the other. */
  minHeight?: number;
}

/** Shows one of two contents. */
export const PanelView = authView(AuthConfiguration.ComponentNames.panel)((
  props: Props & BoundProps<{ container?: ViewStyle; body?: ViewStyle }>,
) => {
  const { expanded, CollapseComponent, ExpandComponent, minHeight = 0, style } = props;
  return (
    <View style={[{ minHeight }, style.container]}>
      <AlternateView isShown={!expanded} style={style.body}>
        {CollapseComponent}
      </AlternateView>
      <AlternateView isShown={expanded} style={style.body}>
        {ExpandComponent}
      </AlternateView>
    </View>
  );
});
