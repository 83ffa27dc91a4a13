import { useMemo } from 'react';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { ModuleView, type ModuleProps } from '#/Core/Presentation/Navigation/Navigator/ModuleView';
import { MembershipConfiguration } from '../MembershipConfiguration';
import { membershipView } from '../membershipView';
import { IRootScreenViewModelType, type IRootScreenViewModel } from './types';

interface Props extends ModuleProps {
  ownScreens: readonly ScreenDefinition[];
  viewModel: IRootScreenViewModel;
}

/** The membership alone, in a navigation of its own. */
export const RootScreenComponent = membershipView(
  MembershipConfiguration.ComponentNames.rootScreen,
  undefined,
  { viewModel: IRootScreenViewModelType },
  { isPage: true },
)(({ navigation, ownScreens, viewModel }: Props) => {
  const { screens } = viewModel.viewData;
  const all = useMemo(() => [...ownScreens, ...screens], [ownScreens, screens]);
  return <ModuleView navigation={navigation} screens={all} />;
});
