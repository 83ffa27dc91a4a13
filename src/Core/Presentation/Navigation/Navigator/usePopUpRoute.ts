import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRouteParams } from '#/Core/Frame/Navigation/useRouteParams';
import { closeScreen } from '../navigators';
import type { PopUpProps } from '../PopUps/PopUpView';

export type PopUpRouteProps = NativeStackScreenProps<any>;

/** What a pop-up that is a route of its own is drawn with: what the route was opened with. */
export function usePopUpRoute({ route }: PopUpRouteProps): PopUpProps {
  const [params] = useRouteParams<PopUpProps>(route.name);
  const onDismiss = () => {
    // The screen has to go with its alert: unseen, it covers the one below. A button of the alert may have
    // opened another one, or left this one already.
    closeScreen(({ key }) => key === route.key);
    params.onDismiss?.();
  };
  return { ...params, visible: true, onDismiss };
}
