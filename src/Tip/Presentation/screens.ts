import { RootScreenComponent } from './Screens/RootScreenComponent';
import { TipModalScreenComponent } from './Screens/TipModalScreenComponent';
import { tipViews } from './Screens/tipViews';

export { bindTips as bind } from '../bindTips';

export const views = {
  ...tipViews,
  RootScreenComponent: () => RootScreenComponent,
  TipModalScreenComponent: () => TipModalScreenComponent,
};
