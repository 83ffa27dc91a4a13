import { injectable } from '#/Core/Frame/Container/injectable';
import { IApplicationRepositoryType, type IApplicationRepository } from '#/Core/Frame/Contracts/application';
import type { ICoreEventsService } from '#/Core/Frame/Contracts/debug';
import { IPayloadRepositoryType, type IPayloadRepository } from '#/Core/Frame/Contracts/payload';
import { isOnline } from '#/Core/Frame/Helpers/isOnline';
import { ICoreEventsRepositoryType, type ICoreEventsRepository } from '../Events/types';
import { ISetSIDTokenUseCaseType, type ISetSIDTokenUseCase } from '../Session/types';

@injectable({
  type: 'singleton',
  dependencies: [
    ICoreEventsRepositoryType,
    IPayloadRepositoryType,
    IApplicationRepositoryType,
    ISetSIDTokenUseCaseType,
  ],
})
export class CoreEventsService implements ICoreEventsService {
  private is_initialized = false;
  private readonly exception_sub: () => void;

  constructor(
    private readonly events: ICoreEventsRepository,
    private readonly payloads: IPayloadRepository,
    private readonly application: IApplicationRepository,
    private readonly setSID: ISetSIDTokenUseCase,
  ) {
    this.exception_sub = application.addOnLogExceptionErrorHandler((exceptions) => {
      void application.addExceptions(exceptions);
    });
  }

  async init(): Promise<void> {
    // A start that is tried again comes here a second time.
    if (!this.is_initialized) this.followHost();
    void this.deliverExceptions();
    this.is_initialized = true;
  }

  onDestroy(): void {
    this.exception_sub();
  }

  private followHost(): void {
    this.events.getDidUpdateSid().observe(this, (event) => {
      const sid = event?.data?.sid;
      // An event from before may be older than the session that the start found.
      if (this.is_initialized && typeof sid === 'string') this.setSID.execute(sid);
    });
    this.events.getUpdatePayloadEvent().observe(this, (event) => {
      if (!event) return;
      const { value } = this.payloads.getPayload(event.module);
      this.payloads.updatePayload(event.module, { ...value, ...event.data });
    });
  }

  /** What cannot be delivered stays stored for the next start. */
  private async deliverExceptions(): Promise<void> {
    try {
      const [online, exceptions] = await Promise.all([isOnline(), this.application.getExceptions()]);
      if (!online || exceptions.length === 0) return;
      // Other reports may have been added when the server answers.
      if (await this.application.logExceptions(exceptions)) await this.application.clearExceptions(exceptions);
    } catch {
      // No caller waits for the reports, and a report of a failed report would only join the list.
    }
  }
}
