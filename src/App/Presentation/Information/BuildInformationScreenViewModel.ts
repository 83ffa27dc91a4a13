import { IGetBuildInformationUseCaseType, type IGetBuildInformationUseCase } from '#/App/Domain/Information/types';
import { ICopyToClipboardUseCaseType, type ICopyToClipboardUseCase } from '#/Core/Data/ShareLinks/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { BuildInformationViewData, IBuildInformationScreenViewModel } from './types';

@injectable({ dependencies: [IGetBuildInformationUseCaseType, ICopyToClipboardUseCaseType] })
export class BuildInformationScreenViewModel
  extends ViewModel<BuildInformationViewData>
  implements IBuildInformationScreenViewModel
{
  constructor(
    private readonly getBuildInformation: IGetBuildInformationUseCase,
    private readonly copyToClipboard: ICopyToClipboardUseCase,
  ) {
    super({ loading: true, error: '', rows: [] });
    void this.load();
  }

  private load(): Promise<void> {
    return whileLoading(this, async () => this.updateViewData({ rows: await this.getBuildInformation.execute() }));
  }

  readonly onPress = (value: string): void => {
    void this.copyToClipboard.execute(value);
  };

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });
}
