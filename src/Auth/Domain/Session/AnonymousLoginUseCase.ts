import {
  IAuthEventsRepositoryType,
  ISignRepositoryType,
  type IAuthEventsRepository,
  type ISignRepository,
  type SID,
} from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IAnonymousLoginUseCase } from '../types';

@injectable({ dependencies: [ISignRepositoryType, IAuthEventsRepositoryType] })
export class AnonymousLoginUseCase implements IAnonymousLoginUseCase {
  constructor(
    private readonly sign: ISignRepository,
    private readonly events: IAuthEventsRepository,
  ) {}

  async execute(): Promise<SID> {
    const sid = await this.sign.anonymousSignIn();
    void this.events.sendAnonymousLoginAnalyticEvent();
    return sid;
  }
}
