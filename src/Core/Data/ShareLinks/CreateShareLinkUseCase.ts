import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IApplicationRepositoryType,
  type IApplicationRepository,
  type ShareLinkRequest,
  type ShareLinkResult,
} from '#/Core/Frame/Contracts/application';
import type { ICreateShareLinkUseCase } from './types';

@injectable({ type: 'singleton', dependencies: [IApplicationRepositoryType] })
export class CreateShareLinkUseCase implements ICreateShareLinkUseCase {
  constructor(private readonly application: IApplicationRepository) {}

  execute(request: ShareLinkRequest): Promise<ShareLinkResult> {
    return this.application.createShareLink(request);
  }
}
