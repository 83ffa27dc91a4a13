import { NavigationContainerRefContext } from '@react-navigation/native';
import { useContext } from 'react';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import type { Toast } from '#/Core/Frame/Contracts/navigation';
import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import { outermostOf } from '#/Core/Frame/Navigation/navigationContainer';
import { useRouteParams } from '#/Core/Frame/Navigation/useRouteParams';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { AnimatedList } from '#/Core/Presentation/Components/Motion/AnimatedList';
import { ToastItem } from './ToastItem';
import { getToastStyle, type ToastProps } from './toastStyle';

/** What the coordinator has to say here at present, the newest at the bottom. Drawn through a `CustomScreenView`. */
export const ToastView = kitView(
  Configuration.ComponentNames.toast,
  getToastStyle,
)(({ style }: ToastProps & BoundProps<typeof getToastStyle>) => {
  const [toasts] = useRouteParams<Toast[]>(CoreRoutes.toast, []);
  const around = useContext(NavigationContainerRefContext);
  const isHere = ({ container }: Toast) => !container || !around || container === outermostOf(around);
  return (
    <AnimatedList
      values={toasts.filter(isHere)}
      keyName="id"
      containerStyle={style.container}
      elementStyle={style.elementContainer}
      render={(toast) => <ToastItem toast={toast} style={style} />}
    />
  );
});
