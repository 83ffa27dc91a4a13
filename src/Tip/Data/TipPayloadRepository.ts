import { injectable } from '#/Core/Frame/Container/injectable';
import { IDebugRepositoryType, type IDebugRepository } from '#/Core/Frame/Contracts/debug';
import { IPayloadRepositoryType, type IPayloadRepository } from '#/Core/Frame/Contracts/payload';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { TipConfig } from '../TipConfig';
import type { TipOpening } from '../types';
import type { ITipPayloadRepository } from './types';

const { moduleName } = TipConfig;

@injectable({
  type: 'singleton',
  dependencies: [IPayloadRepositoryType, IDebugRepositoryType, IAuthRepositoryType],
})
export class TipPayloadRepository implements ITipPayloadRepository {
  constructor(
    private readonly payloads: IPayloadRepository,
    debug: IDebugRepository,
    session: IAuthRepository,
  ) {
    payloads
      .getPayload(moduleName)
      .observe(this, (payload) => debug.send({ type: 'tip_payload', data: { ...payload } }));
    session.onSessionChange(this, (hasEnded) => hasEnded && this.forgetTip());
  }

  getOpening(): TipOpening {
    return this.payloads.getPayload(moduleName).value;
  }

  updatePayload(opening: TipOpening): void {
    this.payloads.updatePayload(moduleName, { ...opening });
  }

  /** It is the customer's own. The server finds by itself whether a booking is. */
  private forgetTip(): void {
    const { choice, ...opening } = this.getOpening();
    if (choice) this.updatePayload(opening);
  }
}
