import {
  IClaimAccountUseCaseType,
  IRequestAutoLoginTokenUseCaseType,
  IResetPasswordUseCaseType,
  type IRequestMailUseCase,
} from '#/Auth/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IMailRequestScreenViewModel, MailRequestViewData } from './types';

class MailRequestScreenViewModel extends ViewModel<MailRequestViewData> implements IMailRequestScreenViewModel {
  constructor(private readonly requestMail: IRequestMailUseCase) {
    super({ email: '', loading: false, error: '', isSent: false });
  }

  readonly updateEmail = (email: string): void => this.updateViewData({ email });

  /** A phone's keyboard can ask again while the mail is on its way. */
  readonly submit = async (): Promise<void> => {
    const { email, loading, isSent } = this.viewData;
    if (!email || loading || isSent) return;
    await whileLoading(this, async () => {
      await this.requestMail.execute(email);
      this.updateViewData({ isSent: true });
    });
  };

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });
}

@injectable({ dependencies: [IClaimAccountUseCaseType] })
export class ClaimAccountScreenViewModel extends MailRequestScreenViewModel {}

@injectable({ dependencies: [IResetPasswordUseCaseType] })
export class ResetPasswordScreenComponentViewModel extends MailRequestScreenViewModel {}

@injectable({ dependencies: [IRequestAutoLoginTokenUseCaseType] })
export class RequestAutoLoginTokenScreenViewModel extends MailRequestScreenViewModel {}
