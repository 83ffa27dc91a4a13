import { IGetEmbeddedUseCaseType, type IGetEmbeddedUseCase } from '#/Account/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IAccountDetailsScreenViewModel } from './types';

@injectable({ dependencies: [IGetEmbeddedUseCaseType] })
export class AccountDetailsScreenViewModel
  extends ViewModel<{ embedded: boolean }>
  implements IAccountDetailsScreenViewModel
{
  constructor(getEmbedded: IGetEmbeddedUseCase) {
    super({ embedded: false });
    getEmbedded.execute().observe(this, (embedded) => this.updateViewData({ embedded }));
  }
}
