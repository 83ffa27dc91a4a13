import type { Provider } from '#/Core/Frame/Container/Provider';
import { bindEngine } from '../bindEngine';
import { IUploadFileButtonViewModelType } from './Attachments/types';
import { UploadFileButtonViewModel } from './Attachments/UploadFileButtonViewModel';
import { AvailabilityViewModel } from './Availability/AvailabilityViewModel';
import { IAvailabilityViewModelType } from './Availability/types';
import { RootScreenComponent } from './Root/RootScreenComponent';
import { RootScreenViewModel } from './Root/RootScreenViewModel';
import { IRootScreenViewModelType } from './Root/types';

export const views = {
  RootScreenComponent: () => RootScreenComponent,
};

/** The view models, and the engine that they ask. */
export function bind(provider: Provider): void {
  bindEngine(provider);
  provider.bind(IRootScreenViewModelType).with(() => RootScreenViewModel);
  provider.bind(IAvailabilityViewModelType).with(() => AvailabilityViewModel);
  provider.bind(IUploadFileButtonViewModelType).with(() => UploadFileButtonViewModel);
}
