import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { onceLoadingLasts, whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { PreferenceGroup } from '../Data/types';
import {
  IGetChoicesUseCaseType,
  ISaveChoiceUseCaseType,
  type IGetChoicesUseCase,
  type ISaveChoiceUseCase,
} from '../Domain/types';
import type { IRootScreenViewModel, PreferencesViewData, PreferenceValues } from './types';

/** In milliseconds. Most saves are done sooner. */
const LOADING_DELAY = 200;

@injectable({ dependencies: [IGetChoicesUseCaseType, ISaveChoiceUseCaseType] })
export class RootScreenViewModel extends ViewModel<PreferencesViewData> implements IRootScreenViewModel {
  constructor(
    private readonly getChoices: IGetChoicesUseCase,
    private readonly saveChoice: ISaveChoiceUseCase,
  ) {
    super({ loading: true, error: '', choices: [] });
    void this.load();
  }

  readonly onUpdate = async (id: ChoiceItem['id'], value: unknown): Promise<PreferenceValues> => {
    this.updateViewData({ error: '' });
    try {
      const choices = await onceLoadingLasts(this, LOADING_DELAY, () => this.saveChoice.execute(id, value));
      return getValues(choices.value);
    } catch (error) {
      this.updateViewData({ error: (error as Error).message });
      throw error;
    }
  };

  private load(): Promise<void> {
    return whileLoading(this, async () => {
      const loaded = await this.getChoices.execute();
      loaded.observe(this, (choices) => this.updateViewData({ choices }));
    });
  }
}

const getValues = (choices: PreferenceGroup[]): PreferenceValues =>
  Object.fromEntries(
    choices.map((group) => [group.id, Object.fromEntries(group.choice_items.map(({ id, value }) => [id, value]))]),
  );
