import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { openAddress } from '#/Core/Frame/Helpers/openAddress';
import {
  IGetAppUpdateUseCaseType,
  type AppUpdateViewData,
  type IAppUpdateScreenViewModel,
  type IGetAppUpdateUseCase,
} from './types';

/** Web pages and the stores' own programs. The address comes from the server: nothing else is opened for it. */
const storeAddress = /^(https?|market|itms-appss?):/i;

@injectable({ dependencies: [IGetAppUpdateUseCaseType] })
export class AppUpdateScreenViewModel extends ViewModel<AppUpdateViewData> implements IAppUpdateScreenViewModel {
  constructor(getAppUpdate: IGetAppUpdateUseCase) {
    const version = getAppUpdate.execute();
    super({ version: version.value, error: '' });
    version.observe(this, (value) => this.updateViewData({ version: value }));
  }

  readonly submit = (): void => {
    const address = this.viewData.version?.download_url;
    if (address) open(address).catch((error: Error) => this.updateViewData({ error: error.message }));
  };

  readonly dismissError = (): void => this.updateViewData({ error: '' });
}

async function open(address: string): Promise<void> {
  const failure = "Can't open link!";
  if (!storeAddress.test(address)) throw new Error(failure);
  await openAddress(address, failure);
}
