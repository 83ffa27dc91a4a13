import type { BoundProps } from '#/Core/Frame/Binding/types';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { NavigationWrapperView } from './NavigationWrapperView';
import { NavigatorView } from './NavigatorView';

export interface ModuleProps extends BoundProps {
  /** Of the host's navigator. Without it the module is an application of its own. */
  navigation?: object;
}

/** The screens of one module, for hosts that don't have them among their own. */
export const ModuleView = ({ navigation, screens }: { navigation?: object; screens: readonly ScreenDefinition[] }) => (
  <NavigationWrapperView navigation={navigation}>
    <NavigatorView screens={screens} />
  </NavigationWrapperView>
);
