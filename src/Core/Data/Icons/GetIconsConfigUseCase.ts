import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IApplicationRepositoryType,
  type IApplicationRepository,
  type IconsConfig,
} from '#/Core/Frame/Contracts/application';
import type { IGetIconsConfigUseCase } from './types';

@injectable({ type: 'singleton', dependencies: [IApplicationRepositoryType] })
export class GetIconsConfigUseCase implements IGetIconsConfigUseCase {
  constructor(private readonly application: IApplicationRepository) {}

  execute(): IconsConfig | undefined {
    return this.application.getIcons();
  }
}
