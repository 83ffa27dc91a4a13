import { createElement, type ComponentProps } from 'react';
import { lateScreens } from './lateScreens';
import type { RootScreenComponent } from './Root/RootScreenComponent';

/** The membership alone, for hosts that don't have its screens among their own. */
export const MembershipComponent = (props: ComponentProps<typeof RootScreenComponent>) =>
  createElement(lateScreens('RootScreenComponent'), props);
