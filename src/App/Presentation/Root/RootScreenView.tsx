/*
 * Puts the navigator with all screens at the root and lays a start-up error over it. The navigator
 * element is created once and kept in state, so React can skip the tree below it when `viewData`
 * changes. Dismissing the error goes to the view model, which starts the application again.
 */
import { useState } from 'react';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { SafeAreaProviderView } from '#/Core/Frame/Navigation/SafeAreaProviderView';
import { NavigationWrapperView } from '#/Core/Presentation/Navigation/Navigator/NavigationWrapperView';
import { NavigatorView } from '#/Core/Presentation/Navigation/Navigator/NavigatorView';
import { ErrorPopUpView } from '#/Core/Presentation/Navigation/PopUps/ErrorPopUpView';
import { AppConfiguration } from '../AppConfiguration';
import { AppScreens } from '../AppScreens';
import { appView } from '../appView';
import { IRootScreenViewModelType, type IRootScreenViewModel } from './types';

/** The menus and the screens of modules bring their own headers. */
const withoutHeaders = () =>
  AppScreens.map((screen) => ({ ...screen, options: { ...screen.options, headerShown: false } }));

/** The whole application. */
export const RootScreenView = appView(
  AppConfiguration.ComponentNames.root,
  undefined,
  { viewModel: IRootScreenViewModelType },
  { isPage: true },
)(({ viewModel }: BoundProps & { viewModel: IRootScreenViewModel }) => {
  // One element for good: whatever changes here, the screens below need not be drawn for it.
  const [navigator] = useState(() => (
    <NavigationWrapperView enableRoutes dynamicStatusBar>
      <NavigatorView screens={withoutHeaders()} />
    </NavigationWrapperView>
  ));
  const { loading, error } = viewModel.viewData;
  // Has to stay below `useState`, as hooks must run on each drawing. Returning null unmounts the
  // navigator: its element survives in state, but what the screens held would be lost.
  if (loading) return null;
  return (
    <SafeAreaProviderView>
      {navigator}
      {!!error && <ErrorPopUpView visible description={error} onDismiss={viewModel.onDismissError} />}
    </SafeAreaProviderView>
  );
});
