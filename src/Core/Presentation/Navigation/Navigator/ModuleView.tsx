import { NavigationContainerRefContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { useScreenOrientation } from '#/Core/Frame/Theme/useScreenOrientation';
import { CustomScreenView } from '../CustomScreenView';
import { ToastView } from '../Toasts/ToastView';
import { NavigationWrapperView } from './NavigationWrapperView';
import { NavigatorView } from './NavigatorView';

export interface ModuleProps extends BoundProps {
  /** Of the host's navigator. Without it the module is an application of its own. */
  navigation?: object;
}

interface Props {
  navigation?: object;
  screens: readonly ScreenDefinition[];
  /** Told once its screens can be opened. Before that one of the same route opens in the application. */
  onReady?: () => void;
  /** Told in a module of its own when the customer has gone back to the first screen. */
  onReturn?: () => void;
}

/** The screens of one module, for hosts that don't have them among their own. */
export function ModuleView({ navigation, screens, onReady, onReturn }: Props) {
  const isInside = !!navigation;
  const begin = useEffectEvent(() => onReady?.());
  useEffect(() => {
    if (isInside) begin();
  }, [isInside]);
  const depth = useRef(0);
  // Within the application its menu draws the toasts.
  const isAlone = !useContext(NavigationContainerRefContext);
  const { bottom } = useScreenOrientation().offset;
  const follow = ({ index }: { index: number } = { index: 0 }) => {
    if (!index && depth.current) onReturn?.();
    depth.current = index;
  };
  return (
    <NavigationWrapperView navigation={navigation} onReady={onReady} onStateChange={follow}>
      <NavigatorView screens={screens} />
      {isAlone && (
        <CustomScreenView
          name={CoreRoutes.toast}
          Component={ToastView}
          props={{ containerStyle: { bottom: bottom + 5 } }}
        />
      )}
    </NavigationWrapperView>
  );
}
