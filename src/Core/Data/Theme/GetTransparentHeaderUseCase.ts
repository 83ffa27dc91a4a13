import { injectable } from '#/Core/Frame/Container/injectable';
import { IThemeRepositoryType, type IThemeRepository } from '#/Core/Frame/Contracts/theme';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetTransparentHeaderUseCase } from './types';

@injectable({ dependencies: [IThemeRepositoryType] })
export class GetTransparentHeaderUseCase implements IGetTransparentHeaderUseCase {
  constructor(private readonly themes: IThemeRepository) {}

  execute(): Observable<boolean> {
    return this.themes.getTransparentHeader();
  }
}
