/*
 * Turns the state of the template use case into what the page shows, and passes the customer's
 * actions on. Loading, refreshing and searching start a use case without using a result of it: the
 * sections come in through the observed `state`, and `show` alone writes them to the view data.
 * Pressing needs the option that such a state has brought.
 */
import type { Id } from '#/App/Data/types';
import { ISearchMenuContentUseCaseType, type ISearchMenuContentUseCase } from '#/App/Domain/Menu/types';
import {
  IGetDefaultDatetimeFormattingUseCaseType,
  IGetTemplateUseCaseType,
  IOnPressTemplateItemUseCaseType,
  type IGetDefaultDatetimeFormattingUseCase,
  type IGetTemplateUseCase,
  type IOnPressTemplateItemUseCase,
  type Pressed,
  type TemplateState,
} from '#/App/Domain/Templates/types';
import { ICoordinatorType, type ICoordinator } from '#/App/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { createHost, whileOpening } from '../whileOpening';
import { type ITemplateScreenViewModel, type TemplateScreenViewData } from './types';

/** In milliseconds: the cover is there before anything else moves. */
const PAUSE = 100;

@injectable({
  dependencies: [
    IOnPressTemplateItemUseCaseType,
    IGetTemplateUseCaseType,
    ISearchMenuContentUseCaseType,
    IGetDefaultDatetimeFormattingUseCaseType,
    ICoordinatorType,
  ],
})
export class TemplateScreenViewModel extends ViewModel<TemplateScreenViewData> implements ITemplateScreenViewModel {
  constructor(
    private readonly pressItem: IOnPressTemplateItemUseCase,
    private readonly template: IGetTemplateUseCase,
    private readonly search: ISearchMenuContentUseCase,
    getDefaultDatetimeFormatting: IGetDefaultDatetimeFormattingUseCase,
    private readonly coordinator: ICoordinator,
  ) {
    // Comes before the observers, which write into these view data as soon as they are told of a
    // value.
    super({ defaultDatetimeFormatting: null, loading: false, refreshing: false, error: '', template: [] });
    getDefaultDatetimeFormatting
      .execute()
      .observe(this, (defaultDatetimeFormatting) => this.updateViewData({ defaultDatetimeFormatting }));
    // The state has no value until a first load, and the initial view data stand until then.
    template.state.observe(this, (state) => state && this.show(state));
  }

  /**
   * This and the other actions are arrow functions in fields, so they keep `this` when a view
   * takes them as bare handlers.
   */
  readonly getTemplate = (route: string, id?: Id): void => {
    this.template.execute(route, id);
  };

  readonly refresh = async (route: string, id?: Id): Promise<void> => {
    this.updateViewData({ refreshing: true });
    // Waits for a state that is not loading, whether it brings data or an error. `refreshing` is
    // kept apart from `loading`, which `show` rewrites with each state.
    await this.template.execute(route, id, true).when((state) => !state?.loading);
    this.updateViewData({ refreshing: false });
  };

  readonly onSearch = async (id: Id | undefined, phrase = ''): Promise<void> => {
    // A page without an id has nothing to search in, and the call ends quietly.
    if (id) await this.search.execute(id, phrase);
  };

  readonly onPress = async (pressed: Pressed): Promise<void> => {
    const { option } = this.viewData;
    // The use case needs the option of the page, so a press before the first data does nothing.
    if (!option) return;
    await whileOpening(this.coordinator, createHost(this), async () => {
      // Runs with the cover already asked for, and gives it time to appear before the item opens.
      await waitTimeout(PAUSE);
      await this.pressItem.execute(option, pressed);
    });
  };

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });

  /**
   * Replaces all four values each time: a state without an error clears the last message, and one
   * without data empties the page. While loading, one section gives `loading` false, and an empty
   * list or no data gives true.
   */
  private show({ loading, data, error }: TemplateState): void {
    this.updateViewData({
      // Nothing covers a page that can be read already.
      loading: loading && !data?.content.length,
      template: data?.content ?? [],
      option: data?.option,
      error: error?.message ?? '',
    });
  }
}
