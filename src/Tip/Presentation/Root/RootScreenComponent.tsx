import { TipConfiguration } from '../TipConfiguration';
import { tipView } from '../tipView';
import { IRootScreenViewModelType } from '../types';
import { TipScreensView } from './TipScreensView';

/** A tip in the place of a host. */
export const RootScreenComponent = tipView(
  TipConfiguration.ComponentNames.rootScreen,
  undefined,
  { viewModel: IRootScreenViewModelType },
  { isPage: true },
)(TipScreensView);
