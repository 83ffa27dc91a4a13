import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { Reason } from '#/Core/Frame/Helpers/createReasons';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AccountConfig } from '../AccountConfig';
import type { IAccountConfigurationRepository } from './types';

@injectable({ type: 'singleton', dependencies: [IConfigurationRepositoryType] })
export class AccountConfigurationRepository implements IAccountConfigurationRepository {
  private readonly deleteReasons = new Observable<Reason[]>([]);
  private readonly hasMembership = new Observable(false);

  constructor({ configuration }: IConfigurationRepository) {
    configuration.observe(this, ({ [AccountConfig.moduleName]: account, membership_service_id }) => {
      const reasons = account?.components?.deletion?.select_reason?.reasons;
      this.deleteReasons.next(Array.isArray(reasons) ? reasons : []);
      this.hasMembership.next(!!membership_service_id);
    });
  }

  async getDeleteReasons(): Promise<Observable<Reason[]>> {
    return this.deleteReasons;
  }

  getHasMembership(): Observable<boolean> {
    return this.hasMembership;
  }
}
