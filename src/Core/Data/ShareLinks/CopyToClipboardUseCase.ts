import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService, type Toast } from '#/Core/Frame/Contracts/navigation';
import { copyText } from '#/Platform/clipboard';
import type { ICopyToClipboardUseCase } from './types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class CopyToClipboardUseCase implements ICopyToClipboardUseCase {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  async execute(text: string): Promise<string> {
    await this.coordinatorService.showToast(await copy(text));
    return text;
  }
}

async function copy(text: string): Promise<Toast> {
  try {
    if (await copyText(text)) return { text: 'Successful copy!' };
    return { type: 'error', text: `Unsuccessful copy of "${text}"!` };
  } catch (error) {
    return { type: 'error', text: (error as Error).message };
  }
}
