import { useEffect } from 'react';
import { BookConfig } from '#/Book/BookConfig';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { usePlacedPayload } from '#/Core/Frame/State/usePlacedPayload';
import { ModuleView, type ModuleProps } from '#/Core/Presentation/Navigation/Navigator/ModuleView';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { IRootScreenViewModelType, type IRootScreenViewModel } from './types';

interface Props extends ModuleProps {
  navigation?: ScreenNavigation;
  screens: readonly ScreenDefinition[];
  viewModel: IRootScreenViewModel;
}

/** The booking alone, in a navigation of its own. */
export const RootScreenComponent = bookView(
  BookConfiguration.ComponentNames.rootScreen,
  undefined,
  { viewModel: IRootScreenViewModelType },
  { isPage: true },
)(({ navigation, screens, viewModel: { viewData, open, dismissError, didDismiss } }: Props) => {
  usePlacedPayload(BookConfig);
  const { hasEnded } = viewData;
  useEffect(() => {
    if (hasEnded) didDismiss();
  }, [hasEnded, didDismiss]);
  return (
    <BaseScreenComponent
      navigation={navigation}
      loading={viewData.loading}
      errorPopUp={viewData.error}
      onErrorDismiss={dismissError}
    >
      {/* Below the first screen that is opened lies an empty one. */}
      {!hasEnded && <ModuleView screens={screens} onReady={() => void open()} onReturn={didDismiss} />}
    </BaseScreenComponent>
  );
});
