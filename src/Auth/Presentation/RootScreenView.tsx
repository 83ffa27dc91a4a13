import type { BoundProps } from '#/Core/Frame/Binding/types';
import { NavigationWrapperView } from '#/Core/Presentation/Navigation/Navigator/NavigationWrapperView';
import { NavigatorView } from '#/Core/Presentation/Navigation/Navigator/NavigatorView';
import { AuthConfiguration } from './AuthConfiguration';
import { AuthScreens } from './AuthScreens';
import { authView } from './authView';

interface Props extends BoundProps {
  /** Of the host's navigator. Without it the module is an application of its own. */
  navigation?: object;
}

/** The sign-in alone, for hosts that don't have its screens among their own. */
export const RootScreenView = authView(
  AuthConfiguration.ComponentNames.rootScreen,
  undefined,
  {},
  { isPage: true },
)(({ navigation }: Props) => (
  <NavigationWrapperView navigation={navigation}>
    <NavigatorView screens={AuthScreens} />
  </NavigationWrapperView>
));
