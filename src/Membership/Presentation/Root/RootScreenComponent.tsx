import { useMemo } from 'react';
import { ModuleView, type ModuleProps } from '#/Core/Presentation/Navigation/Navigator/ModuleView';
import { MembershipConfiguration } from '../MembershipConfiguration';
import { MembershipScreens } from '../MembershipScreens';
import { membershipView } from '../membershipView';
import { IRootScreenViewModelType, type IRootScreenViewModel } from './types';

/** The membership alone, in a navigation of its own. */
export const RootScreenComponent = membershipView(
  MembershipConfiguration.ComponentNames.rootScreen,
  undefined,
  { viewModel: IRootScreenViewModelType },
  { isPage: true },
)(({ navigation, viewModel }: ModuleProps & { viewModel: IRootScreenViewModel }) => {
  const { screens } = viewModel.viewData;
  const all = useMemo(() => [...MembershipScreens, ...screens], [screens]);
  return <ModuleView navigation={navigation} screens={all} />;
});
