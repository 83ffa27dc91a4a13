import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import { endWith } from '#/Core/Frame/Observables/ownership';
import { whileLoading } from '#/Core/Presentation/Navigation/Screens/whileLoading';
import type { PreferenceGroup } from '../Data/types';
import {
  IGetChoicesUseCaseType,
  ISaveChoiceUseCaseType,
  type IGetChoicesUseCase,
  type ISaveChoiceUseCase,
} from '../Domain/types';
import type { IRootScreenViewModel, PreferencesViewData, PreferenceValues } from './types';

/** Most saves are done sooner: the card would only flicker. */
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
    const timer = setTimeout(() => this.updateViewData({ loading: true }), LOADING_DELAY);
    const delay = endWith(this, () => clearTimeout(timer));
    try {
      const choices = await this.saveChoice.execute(id, value);
      return getValues(choices.value);
    } catch (error) {
      this.updateViewData({ error: (error as Error).message });
      throw error;
    } finally {
      delay.unsubscribe();
      this.updateViewData({ loading: false });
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
