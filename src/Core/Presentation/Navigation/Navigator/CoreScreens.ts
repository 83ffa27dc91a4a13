import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { AppUpdateScreenComponent } from '../Screens/AppUpdate/AppUpdateScreenComponent';
import { NotificationsPermissionScreenComponent } from '../Screens/NotificationsPermission/NotificationsPermissionScreenComponent';
import { PushNotificationScreenComponent } from '../Screens/PushNotification/PushNotificationScreenComponent';
import { ShareScreenComponent } from '../Screens/Share/ShareScreenComponent';
import { EmptyScreenView } from './EmptyScreenView';
import { ErrorScreenView } from './ErrorScreenView';
import { LoadingScreenView } from './LoadingScreenView';
import { PopUpScreenView } from './PopUpScreenView';

/** Lies over the screen from which it was opened. */
const overlay: ScreenDefinition['options'] = { headerShown: false, presentation: 'transparentModal' };

/** What every navigator has below its own screens. */
export const CoreScreens: readonly ScreenDefinition[] = [
  { name: CoreRoutes.empty, getComponent: () => EmptyScreenView, options: overlay },
  { name: CoreRoutes.popUp, getComponent: () => PopUpScreenView, options: overlay },
  { name: CoreRoutes.error, getComponent: () => ErrorScreenView, options: overlay },
  { name: CoreRoutes.loading, getComponent: () => LoadingScreenView, options: overlay },
  { name: CoreRoutes.notificationsPermissions, getComponent: () => NotificationsPermissionScreenComponent },
  { name: CoreRoutes.share, getComponent: () => ShareScreenComponent, options: overlay },
  { name: CoreRoutes.pushNotification, getComponent: () => PushNotificationScreenComponent, options: overlay },
  { name: CoreRoutes.appUpdate, getComponent: () => AppUpdateScreenComponent },
];
