import type { Client } from '#/Book/Data/Appointment/types';
import {
  IGetClientDetailsUseCaseType,
  IGetDialingCodeUseCaseType,
  ISaveClientUseCaseType,
  IUpdateClientDetailsUseCaseType,
  type IGetClientDetailsUseCase,
  type IGetDialingCodeUseCase,
  type ISaveClientUseCase,
  type IUpdateClientDetailsUseCase,
} from '#/Book/Domain/Appointment/types';
import { IValidateUseCaseType, type IValidateUseCase } from '#/Core/Data/Validation/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { CustomerDetailsViewData, ICustomerDetailsScreenViewModel } from './types';

@injectable({
  dependencies: [
    IGetClientDetailsUseCaseType,
    IUpdateClientDetailsUseCaseType,
    ISaveClientUseCaseType,
    IGetDialingCodeUseCaseType,
    IValidateUseCaseType,
  ],
})
export class CustomerDetailsScreenViewModel
  extends ViewModel<CustomerDetailsViewData>
  implements ICustomerDetailsScreenViewModel
{
  constructor(
    getClientDetails: IGetClientDetailsUseCase,
    private readonly updateClientDetails: IUpdateClientDetailsUseCase,
    private readonly saveClient: ISaveClientUseCase,
    getDialingCode: IGetDialingCodeUseCase,
    private readonly validate: IValidateUseCase,
  ) {
    super({ customerDetails: {}, loading: false, error: '', dialingCode: '', validations: {} });
    getDialingCode.execute().observe(this, (dialingCode) => this.updateViewData({ dialingCode }));
    getClientDetails.execute().observe(this, (customerDetails) => this.updateViewData({ customerDetails }));
  }

  readonly update = (patch: Partial<Client>): void => {
    // Fields report an empty text as they appear: that is no change.
    const [field] = Object.keys(patch);
    if (field && (this.viewData.customerDetails[field] || patch[field])) this.updateClientDetails.execute(patch);
  };

  readonly submit = async (): Promise<void> => {
    const validations = this.validate.execute('register', { email: this.viewData.customerDetails.email || '' });
    this.updateViewData({ validations });
    if (!validations.email.error) await unlessLoading(this, () => this.saveClient.execute());
  };

  readonly onDismissError = (): void => this.updateViewData({ error: '' });
}
