import {
  IGetShareOptionsUseCaseType,
  IShareUseCaseType,
  type IGetShareOptionsUseCase,
  type IShareUseCase,
} from '#/Core/Data/ShareLinks/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ShareOption } from '#/Core/Frame/Contracts/configuration';
import { copyText } from '#/Platform/Links/clipboard';
import type { IShareViewModel, ShareTexts } from './types';

@injectable({ dependencies: [IGetShareOptionsUseCaseType, IShareUseCaseType] })
export class ShareViewModel extends ViewModel<{ options: ShareOption[] }> implements IShareViewModel {
  constructor(
    getShareOptions: IGetShareOptionsUseCase,
    private readonly shareText: IShareUseCase,
  ) {
    super({ options: [] });
    getShareOptions.execute().observe(this, (options) => this.updateViewData({ options }));
  }

  readonly share = (text: string, options?: ShareTexts): Promise<ShareOption> =>
    this.shareText.execute({ ...options, text });

  readonly onPress = async (text: string, option: ShareOption): Promise<ShareOption> => {
    if (option.key === 'copy' && !(await copyText(text))) throw new Error('Unsuccessful copy!');
    return option;
  };
}
