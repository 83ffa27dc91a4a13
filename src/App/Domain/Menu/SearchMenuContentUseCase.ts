import { IMenuRepositoryType, type Id, type IMenuRepository, type TemplateSection } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { ISearchMenuContentUseCase } from './types';

@injectable({ dependencies: [IMenuRepositoryType] })
export class SearchMenuContentUseCase implements ISearchMenuContentUseCase {
  private searched: Id | undefined;

  constructor(private readonly menu: IMenuRepository) {}

  execute(id: Id, phrase: string): Promise<Observable<TemplateSection[]>> {
    this.searched = id;
    return this.menu.search(id, phrase);
  }

  /** The screen goes. The next one has an empty field, and the whole page belongs below it. */
  onDestroy(): void {
    if (this.searched) this.menu.endSearch(this.searched);
  }
}
