import { usePlacedPayload } from '#/Core/Frame/State/usePlacedPayload';
import { ModuleView, type ModuleProps } from '#/Core/Presentation/Navigation/Navigator/ModuleView';
import { AuthConfig } from '../AuthConfig';
import { AuthConfiguration } from './AuthConfiguration';
import { AuthScreens } from './AuthScreens';
import { authView } from './authView';

/** The sign-in alone, for hosts that don't have its screens among their own. */
export const RootScreenView = authView(
  AuthConfiguration.ComponentNames.rootScreen,
  undefined,
  {},
  { isPage: true },
)(({ navigation }: ModuleProps) => {
  usePlacedPayload(AuthConfig);
  return <ModuleView navigation={navigation} screens={AuthScreens} />;
});
