import {
  IAppConfigurationRepositoryType,
  type DatetimeFormatting,
  type IAppConfigurationRepository,
} from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetDefaultDatetimeFormattingUseCase } from './types';

@injectable({ dependencies: [IAppConfigurationRepositoryType] })
export class GetDefaultDatetimeFormattingUseCase implements IGetDefaultDatetimeFormattingUseCase {
  constructor(private readonly appConfiguration: IAppConfigurationRepository) {}

  execute(): Observable<DatetimeFormatting | null> {
    return this.appConfiguration.getDefaultDatetimeFormatting();
  }
}
