import {
  ICoordinatorServiceType,
  IGetHasMembershipUseCaseType,
  IImportAvatarUseCaseType,
  ISavePasswordUseCaseType,
  ISaveUserUseCaseType,
  IValidatePasswordUseCaseType,
  type IChangePasswordUseCase,
  type ICoordinatorService,
  type IGetHasMembershipUseCase,
  type IImportAvatarUseCase,
  type ISaveUserUseCase,
  type IValidatePasswordUseCase,
} from '#/Account/Domain/types';
import { IGetUserUseCaseType, type IGetUserUseCase, type User } from '#/Account/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading, whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { emptyPasswords, submitPassword } from '../Password/submitPassword';
import type { AccountDetailsViewData, IAccountDetailsViewModel } from './types';

const closedForms = { ...emptyPasswords, firstName: '', lastName: '', isOpenName: false, isOpenPassword: false };

@injectable({
  dependencies: [
    IGetUserUseCaseType,
    ISaveUserUseCaseType,
    ISavePasswordUseCaseType,
    IValidatePasswordUseCaseType,
    IImportAvatarUseCaseType,
    ICoordinatorServiceType,
    IGetHasMembershipUseCaseType,
  ],
})
export class AccountDetailsViewModel extends ViewModel<AccountDetailsViewData> implements IAccountDetailsViewModel {
  private isFollowing = false;

  constructor(
    private readonly getUser: IGetUserUseCase,
    private readonly saveUser: ISaveUserUseCase,
    private readonly changePassword: IChangePasswordUseCase,
    private readonly validatePassword: IValidatePasswordUseCase,
    private readonly importAvatar: IImportAvatarUseCase,
    private readonly coordinatorService: ICoordinatorService,
    getHasMembership: IGetHasMembershipUseCase,
  ) {
    super({ ...closedForms, avatarLoading: false, hasMembership: false, loading: true, error: '' });
    getHasMembership.execute().observe(this, (hasMembership) => this.updateViewData({ hasMembership }));
    void this.load();
  }

  readonly updateFirstName = (firstName: string): void => this.updateViewData({ firstName });

  readonly updateLastName = (lastName: string): void => this.updateViewData({ lastName });

  readonly toggleName = (): void => {
    if (!this.isGuest) this.updateViewData({ isOpenName: !this.viewData.isOpenName });
  };

  readonly togglePassword = (): void => {
    if (!this.isGuest) this.updateViewData({ isOpenPassword: !this.viewData.isOpenPassword });
  };

  readonly saveName = (): Promise<void> =>
    unlessLoading(this, async () => {
      const { firstName, lastName } = this.viewData;
      this.follow(await this.saveUser.execute({ first_name: firstName, last_name: lastName }));
      this.updateViewData({ isOpenName: false });
    });

  /** An old password may be older than the present rules: the server alone judges it. */
  readonly updateOldPassword = (oldPassword: string): void => this.updateViewData({ oldPassword });

  readonly updateNewPassword = (newPassword: string): void =>
    this.updateViewData({ newPassword, newPasswordError: this.isRefused(newPassword) });

  readonly updateConfirmPassword = (confirmPassword: string): void =>
    this.updateViewData({ confirmPassword, confirmPasswordError: this.isRefused(confirmPassword) });

  readonly savePassword = (): Promise<void> =>
    submitPassword(this, async (passwords) => {
      await this.changePassword.execute(passwords);
      this.updateViewData({ isOpenPassword: false });
    });

  readonly savePhoto = async (): Promise<void> => {
    if (this.isGuest || this.viewData.avatarLoading) return;
    this.updateViewData({ error: '' });
    const setLoading = (avatarLoading: boolean) => () => this.updateViewData({ avatarLoading });
    try {
      await this.importAvatar.execute(setLoading(true), setLoading(false));
    } catch (error) {
      // What went wrong before the upload has been told where the photo was to be chosen.
      if (this.viewData.avatarLoading) this.updateViewData({ avatarLoading: false, error: (error as Error).message });
    }
  };

  readonly navigateToMembership = (): Promise<void> =>
    whileLoading(this, () => this.coordinatorService.navigateToMembership());

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });

  private get isGuest(): boolean {
    return this.viewData.user?.isAnonymous === true;
  }

  private isRefused(password: string): boolean {
    return !!password && this.validatePassword.execute(password);
  }

  private load(): Promise<void> {
    return whileLoading(this, async () => this.follow(await this.getUser.execute()));
  }

  private follow(user: Observable<User | null>): void {
    if (this.isFollowing) return;
    this.isFollowing = true;
    user.observe(this, (current) => this.show(current));
  }

  /** A typed name gives way to another name alone, and not to a new photo. */
  private show(user: User | null): void {
    const { user: shown } = this.viewData;
    if (user?.id !== shown?.id) this.updateViewData(closedForms);
    this.updateViewData({
      user,
      ...(user?.first_name !== shown?.first_name && { firstName: user?.first_name ?? '' }),
      ...(user?.last_name !== shown?.last_name && { lastName: user?.last_name ?? '' }),
    });
  }
}
