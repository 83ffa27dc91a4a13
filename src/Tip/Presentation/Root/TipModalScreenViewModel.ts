import { RootScreenViewModel } from './RootScreenViewModel';

export class TipModalScreenViewModel extends RootScreenViewModel {
  protected override get isModal(): boolean {
    return true;
  }
}
