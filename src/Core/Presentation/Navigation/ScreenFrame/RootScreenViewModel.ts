import { ViewModel } from '../../../Frame/Binding/ViewModel';
import { injectable } from '../../../Frame/Container/injectable';
import type { IRootScreenViewModel } from './types';

@injectable()
export class RootScreenViewModel extends ViewModel<object> implements IRootScreenViewModel {
  constructor() {
    super({});
  }
}
