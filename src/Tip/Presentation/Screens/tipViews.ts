import { CompactTipScreenComponent } from './CompactTipScreenComponent';
import { NormalTipScreenComponent } from './NormalTipScreenComponent';
import { StatusScreenComponent } from './StatusScreenComponent';

/** The screens through which a tip leads. */
export const tipViews = {
  NormalTipScreenComponent: () => NormalTipScreenComponent,
  CompactTipScreenComponent: () => CompactTipScreenComponent,
  StatusScreenComponent: () => StatusScreenComponent,
};
