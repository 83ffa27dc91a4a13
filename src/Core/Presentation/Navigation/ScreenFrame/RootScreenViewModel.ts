import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IRootScreenViewModel } from './types';

@injectable()
export class RootScreenViewModel extends ViewModel<object> implements IRootScreenViewModel {
  constructor() {
    super({});
  }
}
