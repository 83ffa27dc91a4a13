import { Observable } from '#/Core/Frame/Observables/Observable';
import type { ICreditsRepository, IMembershipRepository } from '#/Membership/Data/types';
import type { MembershipUser } from '#/Membership/types';
import type { ICoordinator } from '../types';
import { PurchaseService } from './PurchaseService';

test.each([false, true])(
  'who goes elsewhere while their record is loaded buys nothing; loaded anew: %s',
  async (isLate) => {
    let leave = () => {};
    const coordinator = {
      onLeave: (callback) => {
        leave = callback;
        return () => (leave = () => {});
      },
    } as Partial<ICoordinator> as ICoordinator;
    const ben = new Observable<MembershipUser | null>({ username: 'ben@lumet.test' });
    const answer = new Promise<typeof ben>(() => {});
    const getUser = { execute: async (force = false) => (force === isLate ? answer : ben) };
    const buyer = new PurchaseService(
      coordinator,
      {} as IMembershipRepository,
      {} as ICreditsRepository,
      getUser,
    ).getBuyer();
    await new Promise(setImmediate);
    leave();
    await expect(buyer).resolves.toBeNull();
  },
);
