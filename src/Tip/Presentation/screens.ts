import { RootScreenComponent } from './Root/RootScreenComponent';
import { TipModalScreenComponent } from './Root/TipModalScreenComponent';

export { bindTips as bind } from '../bindTips';

export const views = {
  RootScreenComponent: () => RootScreenComponent,
  TipModalScreenComponent: () => TipModalScreenComponent,
};
