/*
 * Reads the version and build of the installation at each call, and fills in for what it does not
 * tell.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IUserApplicationRepositoryType,
  type IUserApplicationRepository,
} from '#/Core/Frame/Contracts/userApplication';
import { VERSION } from '#/Platform/Device/environment';
import type { ApplicationVersion, IGetApplicationVersionUseCase } from './types';

@injectable({ dependencies: [IUserApplicationRepositoryType] })
export class GetApplicationVersionUseCase implements IGetApplicationVersionUseCase {
  constructor(private readonly userApplicationRepository: IUserApplicationRepository) {}

  execute(): ApplicationVersion {
    const { version, build } = this.userApplicationRepository.get().value;
    // An empty version falls back to `VERSION` as a missing one does. A build of 0 is kept as '0';
    // only a missing one becomes empty text.
    return { version: version || VERSION, build: String(build ?? '') };
  }
}
