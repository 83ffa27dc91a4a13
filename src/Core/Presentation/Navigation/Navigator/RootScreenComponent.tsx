import type { ComponentProps } from 'react';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { IRootScreenViewModelType, type IRootScreenViewModel } from '../ScreenFrame/types';
import { CoreScreens } from './CoreScreens';
import { NavigationWrapperView } from './NavigationWrapperView';
import { NavigatorView } from './NavigatorView';

type Props = Pick<ComponentProps<typeof NavigatorView>, 'navigatorOptions'>;

/** An application of the core's screens alone, for hosts that have none of their own. */
export const RootScreenComponent = kitView(
  Configuration.ComponentNames.rootScreen,
  undefined,
  { viewModel: IRootScreenViewModelType },
  { isPage: true },
)(({ navigatorOptions }: Props & BoundProps & { viewModel: IRootScreenViewModel }) => (
  <NavigationWrapperView testID="core">
    <NavigatorView screens={CoreScreens} navigatorOptions={navigatorOptions} />
  </NavigationWrapperView>
));
