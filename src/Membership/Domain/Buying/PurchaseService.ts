import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { askToSignIn } from '#/Core/Frame/Navigation/askToSignIn';
import { whileHere } from '#/Core/Frame/Navigation/whileHere';
import {
  ICreditsRepositoryType,
  IMembershipRepositoryType,
  type ICreditsRepository,
  type IMembershipRepository,
  type MembershipPlan,
} from '#/Membership/Data/types';
import {
  IAuthorizeUseCaseType,
  ICreateBookingTransactionUseCaseType,
  IGetUserUseCaseType,
  IWaitForCheckoutUseCaseType,
  type IAuthorizeUseCase,
  type ICreateBookingTransactionUseCase,
  type IGetUserUseCase,
  type IWaitForCheckoutUseCase,
  type MembershipUser,
} from '#/Membership/types';
import { ICoordinatorType, type ICoordinator, type IPurchaseService } from '../types';

const isGuest = (user: MembershipUser | null): boolean => !user || !!user.isAnonymous;

@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorType,
    IMembershipRepositoryType,
    ICreditsRepositoryType,
    IGetUserUseCaseType,
    IAuthorizeUseCaseType,
    ICreateBookingTransactionUseCaseType,
    IWaitForCheckoutUseCaseType,
  ],
})
export class PurchaseService implements IPurchaseService {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly repository: IMembershipRepository,
    private readonly credits: ICreditsRepository,
    /** These are absent where the host gives none. */
    private readonly getUser?: IGetUserUseCase,
    private readonly authorize?: IAuthorizeUseCase,
    private readonly createBooking?: ICreateBookingTransactionUseCase,
    private readonly waitForCheckout?: IWaitForCheckoutUseCase,
  ) {}

  async getBuyer(): Promise<MembershipUser | null> {
    const { coordinator, getUser } = this;
    if (!getUser) throw new Error('Can not get user!');
    const user = await whileHere(coordinator, getUser.execute());
    if (!user || (isGuest(user.value) && !(await this.signIn()))) return null;
    const { value: known } = user;
    const reload = async () => {
      // Customers who have left the booking while the plan was being paid are members only then.
      await this.waitForCheckout?.execute();
      await getUser.execute(true);
      // The account keeps the former record when a request that was under way already fails, and tells only who made it.
      if (user.value === known) await getUser.execute(true);
      return user.value;
    };
    // Customers who have bought the membership elsewhere, or a moment ago, would pay twice.
    const buyer = await whileHere(coordinator, reload());
    return buyer && !isGuest(buyer) ? buyer : null;
  }

  async buy(plan: MembershipPlan | null | undefined, buyer: MembershipUser, onStart?: () => void): Promise<boolean> {
    const { coordinator, createBooking } = this;
    if (!createBooking) throw new Error('Unable to create booking transaction!');
    const elsewhere = new Error('The customer has gone elsewhere');
    let hasLeft = false;
    let screens: object | undefined;
    const stop = coordinator.onLeave(() => (hasLeft = true));
    const open = () => {
      if (hasLeft) throw elsewhere;
      stop();
      // An earlier booking of the plan may still lie below. A customer who came back to it could pay for that one, too.
      coordinator.closeBooking();
      screens = coordinator.getRootState();
      onStart?.();
    };
    try {
      await createBooking.execute(await this.repository.getMembershipParams(plan, buyer), open);
    } catch (error) {
      if (error !== elsewhere) throw error;
    } finally {
      stop();
      if (screens) await coordinator.leaveBooking(screens);
    }
    // The membership is bought, whether or not the customer's record can be loaded now.
    this.getUser?.execute(true).catch(reportError);
    if (screens) this.updateCredits().catch(reportError);
    return !!screens;
  }

  /** The page of the credits, which leads to the membership, is still open below. What is paid may bring credit. */
  private async updateCredits(): Promise<void> {
    if (!this.coordinator.getIsShowedCredits()) return;
    await Promise.all([this.credits.getAvailableCredits(), this.credits.getCreditActivities()]);
  }

  private async signIn(): Promise<boolean> {
    if (!this.authorize) throw new Error('Please log in!');
    return askToSignIn(this.authorize, this.coordinator);
  }
}
