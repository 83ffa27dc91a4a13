/*
 * Gathers what identifies this installation into a fixed list of titled rows. Values come from the
 * user application, the app configuration, the device and the environment, with fallbacks where
 * one is unknown. All rows are built on each call and narrowed afterwards.
 */
import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '#/App/Data/types';
import { getBrandTitle } from '#/Core/Data/Configuration/getBrandTitle';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IUserApplicationRepositoryType,
  type IUserApplicationRepository,
} from '#/Core/Frame/Contracts/userApplication';
import { device } from '#/Platform/Device/device';
import { VERSION } from '#/Platform/Device/environment';
import type { BuildInformationRow, IGetBuildInformationUseCase } from './types';

@injectable({ dependencies: [IUserApplicationRepositoryType, IAppConfigurationRepositoryType] })
export class GetBuildInformationUseCase implements IGetBuildInformationUseCase {
  constructor(
    private readonly userApplication: IUserApplicationRepository,
    private readonly repository: IAppConfigurationRepository,
  ) {}

  async execute(ids?: ReadonlyArray<BuildInformationRow['id']>): Promise<BuildInformationRow[]> {
    const rows = this.getRows();
    // Filtering the rows rather than mapping the ids keeps their order and gives one row for an id
    // asked for twice. An empty array yields no rows; only leaving ids out yields all.
    return ids ? rows.filter(({ id }) => ids.includes(id)) : rows;
  }

  private getRows(): BuildInformationRow[] {
    // A snapshot: rows already returned do not follow later changes. A build or bundle version of
    // 0 shows as empty, like a missing one.
    const { version, build, bundle_version, guid } = this.userApplication.get().value;
    const { brand, copyright } = this.repository.getAutomatedInfo();
    // The first name that is not empty wins, so an empty title in the configuration falls through
    // to the device and then to the brand.
    const name = getBrandTitle(this.repository.configuration.value) || device.applicationName || brand;
    return [
      { id: 'application_name', title: 'Application name', description: name },
      { id: 'company', title: 'Company', description: brand },
      { id: 'copyright', title: 'Copyright', description: copyright },
      { id: 'version', title: 'Version', description: version || VERSION },
      { id: 'build', title: 'Build', description: String(build || '') },
      { id: 'bundle-build', title: 'Bundle build', description: String(bundle_version || '') },
      { id: 'guid', title: 'GUID', description: guid || '' },
    ];
  }
}
