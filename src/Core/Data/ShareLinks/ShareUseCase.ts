import { injectable } from '#/Core/Frame/Container/injectable';
import type { ShareOption } from '#/Core/Frame/Contracts/configuration';
import { share } from '#/Platform/share';
import type { IShareUseCase, ShareContent } from './types';

@injectable()
export class ShareUseCase implements IShareUseCase {
  async execute({ text, title, subject }: ShareContent): Promise<ShareOption> {
    const isCopied = await share({ url: text, title, subject });
    return { key: isCopied ? 'copy' : 'unknown' };
  }
}
