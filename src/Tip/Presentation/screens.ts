import { RootScreenComponent } from './Root/RootScreenComponent';
import { TipModalScreenComponent } from './Root/TipModalScreenComponent';
import { tipViews } from './Screens/tipViews';

export { bindTips as bind } from '../bindTips';

export const views = {
  ...tipViews,
  RootScreenComponent: () => RootScreenComponent,
  TipModalScreenComponent: () => TipModalScreenComponent,
};
