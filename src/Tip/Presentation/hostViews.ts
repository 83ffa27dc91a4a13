import { type ComponentProps, createElement } from 'react';
import { lateScreens } from './lateScreens';
import type { RootScreenComponent } from './Root/RootScreenComponent';

/** The tip alone, for hosts that don't have its screens among their own. */
export const TipComponent = (props: ComponentProps<typeof RootScreenComponent>) =>
  createElement(lateScreens('RootScreenComponent'), props);
