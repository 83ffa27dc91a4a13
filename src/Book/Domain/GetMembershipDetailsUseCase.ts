import { injectable } from '#/Core/Frame/Container/injectable';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { Handle } from '#/Core/Frame/Observables/ownership';
import { runOnBackground } from '#/Core/Frame/Timing/runOnBackground';
import {
  IBookingTransactionsRepositoryType,
  type BookingMembershipDetails,
  type IBookingTransactionsRepository,
} from '../Data/types';
import type { Id } from '../types';
import type { IGetMembershipDetailsUseCase, MembershipDetailsState } from './types';

@injectable({ dependencies: [IBookingTransactionsRepositoryType] })
export class GetMembershipDetailsUseCase implements IGetMembershipDetailsUseCase {
  private readonly state = new Observable<MembershipDetailsState>();
  private following: Handle | undefined;
  private latest: object | undefined;

  constructor(private readonly repository: IBookingTransactionsRepository) {}

  execute(transactionId: Id, force?: boolean): Observable<MembershipDetailsState> {
    const state = this.state as Observable<MembershipDetailsState>;
    const data = state.value?.data ?? this.repository.getMembershipDetailsSync(transactionId).value;
    // What an earlier load brings must not end this one.
    const turn = (this.latest = {});
    const end = (error?: Error) => this.latest === turn && state.update({ loading: false, error });
    void runOnBackground(async () => {
      try {
        const details = await this.repository.getMembershipDetails(transactionId, force);
        if (this.latest === turn) this.follow(details, transactionId);
        end();
      } catch (error) {
        end(error as Error);
      }
    });
    return state.next({ loading: true, data });
  }

  /** Until the repository goes on to another booking. */
  private follow(details: Observable<BookingMembershipDetails | null>, transactionId: Id): void {
    this.following?.unsubscribe();
    this.following = details.observe(this, (data) => {
      // Nothing is left of it when the customer has changed.
      if (!data || isSameId(data.transaction_id, transactionId)) this.state.update({ data });
      else this.following?.unsubscribe();
    });
  }
}
