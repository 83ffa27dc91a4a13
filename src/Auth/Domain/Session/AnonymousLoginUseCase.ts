import {
  IAuthEventsRepositoryType,
  ISignRepositoryType,
  type IAuthEventsRepository,
  type ISignRepository,
  type SID,
} from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import type { IAnonymousLoginUseCase } from '../types';

@injectable({ dependencies: [ISignRepositoryType, IAuthEventsRepositoryType, IAuthRepositoryType] })
export class AnonymousLoginUseCase implements IAnonymousLoginUseCase {
  constructor(
    private readonly sign: ISignRepository,
    private readonly events: IAuthEventsRepository,
    private readonly session: IAuthRepository,
  ) {}

  async execute(): Promise<SID> {
    try {
      const sid = await this.sign.anonymousSignIn();
      void this.events.sendAnonymousLoginAnalyticEvent();
      return sid;
    } catch (error) {
      if (this.sign.hasServerAnswered) throw error;
      // What the device remembers is open to new visitors too. The sign-in must not keep them from it.
      return this.session.getSID();
    }
  }
}
