import { createElement } from 'react';
import type { ModuleProps } from '#/Core/Presentation/Navigation/Navigator/ModuleView';
import { lateScreens } from './lateScreens';
import { MembershipScreens } from './MembershipScreens';

/** The membership alone, for hosts that don't have its screens among their own. */
export const MembershipComponent = ({ navigation }: Pick<ModuleProps, 'navigation'>) =>
  createElement(lateScreens('RootScreenComponent'), { navigation, ownScreens: MembershipScreens });
