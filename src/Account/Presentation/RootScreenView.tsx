import type { BoundProps } from '#/Core/Frame/Binding/types';
import { NavigationWrapperView } from '#/Core/Presentation/Navigation/Navigator/NavigationWrapperView';
import { NavigatorView } from '#/Core/Presentation/Navigation/Navigator/NavigatorView';
import { AccountConfiguration } from './AccountConfiguration';
import { AccountScreens } from './AccountScreens';
import { accountView } from './accountView';

interface Props extends BoundProps {
  /** Of the host's navigator. Without it the module is an application of its own. */
  navigation?: object;
}

/** The account alone, for hosts that don't have its screens among their own. */
export const RootScreenView = accountView(
  AccountConfiguration.ComponentNames.rootScreen,
  undefined,
  {},
  { isPage: true },
)(({ navigation }: Props) => (
  <NavigationWrapperView navigation={navigation}>
    <NavigatorView screens={AccountScreens} />
  </NavigationWrapperView>
));
