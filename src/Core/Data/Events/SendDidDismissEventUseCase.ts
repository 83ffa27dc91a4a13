import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoreEventsRepositoryType, type ICoreEventsRepository, type ISendDidDismissEventUseCase } from './types';

@injectable({ dependencies: [ICoreEventsRepositoryType] })
export class SendDidDismissEventUseCase implements ISendDidDismissEventUseCase {
  constructor(private readonly events: ICoreEventsRepository) {}

  execute(moduleName?: string): void {
    this.events.sendDidDismiss(moduleName);
  }
}
