import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useRouteParams } from '../../../Frame/Navigation/useRouteParams';
import type { PopUpProps } from '../PopUps/PopUpView';

export type PopUpRouteProps = NativeStackScreenProps<any>;

/** What a pop-up that is a route of its own is drawn with: what the route was opened with. */
export function usePopUpRoute({ navigation, route }: PopUpRouteProps): PopUpProps {
  const [params] = useRouteParams<PopUpProps>(route.name);
  /** The screen has to go with its alert: nobody sees it, but it covers the one below. */
  const close = (): void => {
    const { key: target, routes } = navigation.getState();
    // A button of the alert may have opened another screen, or left this one already.
    const isOpen = routes.some(({ key }) => key === route.key);
    if (isOpen) navigation.dispatch({ type: 'POP', payload: { count: 1 }, source: route.key, target });
  };
  const onDismiss = () => {
    close();
    params.onDismiss?.();
  };
  return { ...params, visible: true, onDismiss };
}
