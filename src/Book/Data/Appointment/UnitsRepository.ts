import { injectable } from '#/Core/Frame/Container/injectable';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import {
  IAuthRepositoryType,
  IProfileRepositoryType,
  type IAuthRepository,
  type IProfileRepository,
} from '#/Core/Frame/Contracts/session';
import { LastAnswer } from '#/Core/Frame/Helpers/LastAnswer';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import { searchTexts } from '../searchTexts';
import type { SearchPage } from '../types';
import type { Contractor, IUnitsRepository, Unit } from './types';

/** The professionals of the business or of one contractor, whichever was asked for last. */
@injectable({ type: 'singleton', dependencies: [IAPIHTTPDataSourceType, IAuthRepositoryType, IProfileRepositoryType] })
export class UnitsRepository implements IUnitsRepository {
  private readonly units = new LastAnswer<Unit[]>();

  constructor(
    private readonly api: IAPIHTTPDataSource,
    session: Pick<IAuthRepository, 'onSessionChange'>,
    private readonly profiles: Pick<IProfileRepository, 'getProfile'>,
  ) {
    session.onSessionChange(this, () => this.units.forget());
  }

  async getUnits(phrase: string, page: number, contractor?: Contractor): Promise<SearchPage<Unit>> {
    const path = contractor ? serverPath`contractors/${contractor.id}/units` : 'units';
    const question = [path, this.profiles.getProfile().value];
    const units = await this.units.ask(question, async () => (await this.api.get<Unit[]>({ path })).data ?? []);
    if (units.length === 0) this.units.forget();
    return { values: searchTexts(units, phrase), isEnd: true, page };
  }
}
