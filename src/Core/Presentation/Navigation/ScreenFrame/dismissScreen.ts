import type { BaseScreenProps, IBaseScreenViewModel } from './types';

type Leaving = Pick<BaseScreenProps, 'onDismiss' | 'navigation' | 'moduleName'> & {
  viewModel?: Pick<IBaseScreenViewModel, 'didDismiss'>;
};

/**
 * What the back and the close button do: the screen decides, if it wants to. Otherwise it is one step back, or on the
 * first screen the end of the module, which its host is told.
 */
export function dismissScreen({ onDismiss, navigation, moduleName, viewModel }: Leaving, canGoBack: boolean): void {
  const goBack = () => navigation?.goBack();
  if (onDismiss) onDismiss(goBack, () => {});
  else if (canGoBack && navigation && navigation.getState().routes.length > 1) goBack();
  else viewModel?.didDismiss(moduleName);
}
