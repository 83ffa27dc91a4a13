/*
 * Wraps the build information entry of the menu repository in an observable, as screens get the
 * other entries.
 */
import { IMenuRepositoryType, type IMenuRepository, type MenuOption } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetBuildInformationOptionUseCase } from './types';

@injectable({ dependencies: [IMenuRepositoryType] })
export class GetBuildInformationOptionUseCase implements IGetBuildInformationOptionUseCase {
  /**
   * Filled once in the constructor; nothing here updates it, and callers share the same instance.
   */
  private readonly option: Observable<MenuOption>;

  constructor(menuRepository: IMenuRepository) {
    this.option = new Observable(menuRepository.getBuildInformationOption());
  }

  execute(): Observable<MenuOption> {
    return this.option;
  }
}
