import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { askToSignIn } from '#/Core/Frame/Navigation/askToSignIn';
import { IMembershipRepositoryType, type IMembershipRepository, type MembershipPlan } from '#/Membership/Data/types';
import {
  IAuthorizeUseCaseType,
  ICreateBookingTransactionUseCaseType,
  IGetUserUseCaseType,
  type IAuthorizeUseCase,
  type ICreateBookingTransactionUseCase,
  type IGetUserUseCase,
  type MembershipUser,
} from '#/Membership/types';
import { ICoordinatorType, type ICoordinator, type IPurchaseService } from '../types';

const isGuest = (user: MembershipUser | null): boolean => !user || !!user.isAnonymous;

@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorType,
    IMembershipRepositoryType,
    IGetUserUseCaseType,
    IAuthorizeUseCaseType,
    ICreateBookingTransactionUseCaseType,
  ],
})
export class PurchaseService implements IPurchaseService {
  /** Ends when the customer's record tells of the last purchase, or could not be loaded. */
  private update?: Promise<unknown>;

  constructor(
    private readonly coordinator: ICoordinator,
    private readonly repository: IMembershipRepository,
    /** These three are absent where the host gives none. */
    private readonly getUser?: IGetUserUseCase,
    private readonly authorize?: IAuthorizeUseCase,
    private readonly createBooking?: ICreateBookingTransactionUseCase,
  ) {}

  async getBuyer(): Promise<MembershipUser | null> {
    if (!this.getUser) throw new Error('Can not get user!');
    if (isGuest((await this.getUser.execute()).value) && !(await this.signIn())) return null;
    // Who has bought the membership elsewhere, or a moment ago, would pay twice. A request that is still under way is no
    // answer: when it fails, the account gives the former record.
    await this.update;
    const { value: user } = await this.getUser.execute(true);
    return isGuest(user) ? null : user;
  }

  async buy(plan: MembershipPlan | null | undefined, buyer: MembershipUser, onStart?: () => void): Promise<boolean> {
    const { coordinator, createBooking } = this;
    if (!createBooking) throw new Error('Unable to create booking transaction!');
    const screens = coordinator.getRootState();
    const elsewhere = new Error('The customer has gone elsewhere');
    let hasLeft = false;
    let isOpen = false;
    const stop = coordinator.onLeave(() => (hasLeft = true));
    const open = () => {
      if (hasLeft) throw elsewhere;
      isOpen = true;
      onStart?.();
    };
    try {
      await createBooking.execute(await this.repository.getMembershipParams(plan, buyer), open);
    } catch (error) {
      if (error !== elsewhere) throw error;
    } finally {
      stop();
      if (isOpen) await coordinator.leaveBooking(screens);
    }
    // The membership is bought, whether or not the customer's record can be loaded now.
    this.update = this.getUser?.execute(true).catch(reportError);
    return isOpen;
  }

  private async signIn(): Promise<boolean> {
    if (!this.authorize) throw new Error('Please log in!');
    return askToSignIn(this.authorize, this.coordinator);
  }
}
