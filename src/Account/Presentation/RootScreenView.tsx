import { usePlacedPayload } from '#/Core/Frame/State/usePlacedPayload';
import { ModuleView, type ModuleProps } from '#/Core/Presentation/Navigation/Navigator/ModuleView';
import { AccountConfig } from '../AccountConfig';
import { AccountConfiguration } from './AccountConfiguration';
import { AccountScreens } from './AccountScreens';
import { accountView } from './accountView';

/** The account alone, for hosts that don't have its screens among their own. */
export const RootScreenView = accountView(
  AccountConfiguration.ComponentNames.rootScreen,
  undefined,
  {},
  { isPage: true },
)(({ navigation }: ModuleProps) => {
  usePlacedPayload(AccountConfig);
  return <ModuleView navigation={navigation} screens={AccountScreens} />;
});
