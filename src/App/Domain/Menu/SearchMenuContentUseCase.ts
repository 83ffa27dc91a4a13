import { injectable } from '../../../Core/Frame/Container/injectable';
import type { Observable } from '../../../Core/Frame/Observables/Observable';

import { IMenuRepositoryType, type Id, type IMenuRepository, type TemplateSection } from '../../Data/types';
import type { ISearchMenuContentUseCase } from '../types';

@injectable({ dependencies: [IMenuRepositoryType] })
export class SearchMenuContentUseCase implements ISearchMenuContentUseCase {
  constructor(private readonly menu: IMenuRepository) {}

  execute(id: Id, phrase: string): Promise<Observable<TemplateSection[]>> {
    return this.menu.search(id, phrase);
  }
}
