import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Token } from '#/Core/Frame/Container/types';

/** Hosts can bind one of their own. The media library's has nothing to show besides its screens. */
@injectable()
export class RootScreenViewModel extends ViewModel<object> {
  constructor() {
    super({});
  }
}

export const IRootScreenViewModelType: Token<RootScreenViewModel> = { description: 'IRootScreenViewModel' };
