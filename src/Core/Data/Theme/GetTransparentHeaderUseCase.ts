import { injectable } from '../../Frame/Container/injectable';
import { IThemeRepositoryType, type IThemeRepository } from '../../Frame/Contracts/theme';
import type { Observable } from '../../Frame/Observables/Observable';

import type { IGetTransparentHeaderUseCase } from './types';

@injectable({ dependencies: [IThemeRepositoryType] })
export class GetTransparentHeaderUseCase implements IGetTransparentHeaderUseCase {
  constructor(private readonly themes: IThemeRepository) {}

  execute(): Observable<boolean> {
    return this.themes.getTransparentHeader();
  }
}
