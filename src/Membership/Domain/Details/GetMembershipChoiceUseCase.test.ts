import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { release } from '#/Core/Frame/Observables/ownership';
import type { MembershipPlan } from '#/Membership/Data/types';
import { GetMembershipChoiceUseCase } from './GetMembershipChoiceUseCase';

test('an open offer has the plan of the region that the customer has gone on to', async () => {
  const configuration = new Observable<ConfigurationTree>({ membership_service_id: 900 });
  const plan = new Observable<MembershipPlan | null>(null);
  const getMembershipChoice = async () => plan.next({ id: configuration.value.membership_service_id });
  const getPlan = new GetMembershipChoiceUseCase({ getMembershipChoice }, { configuration });
  expect(plan.value).toBeNull();
  await getPlan.execute();
  configuration.next({ membership_service_id: 901 });
  expect(plan.value).toEqual({ id: 901 });
  release(getPlan);
  configuration.next({ membership_service_id: 902 });
  expect(plan.value).toEqual({ id: 901 });
});
