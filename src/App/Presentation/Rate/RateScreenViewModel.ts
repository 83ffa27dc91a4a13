/*
 * Holds the questionnaire and the answers given so far for the rating screen. `getRateOptions`
 * fills `dto`, `sectionRated` replaces it with a changed copy, and `submit` hands over the copy
 * current at that moment. Loading and submitting run inside `whileLoading`, which turns a failure
 * into the `error` that the screen shows.
 */
import type { RateItem, RateSection } from '#/App/Data/Rate/types';
import type { Id } from '#/App/Data/types';
import {
  IGetRateOptionsUseCaseType,
  ISubmitRateUseCaseType,
  type IGetRateOptionsUseCase,
  type ISubmitRateUseCase,
} from '#/App/Domain/Rate/types';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/App/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IRateScreenViewModel, RateViewData } from './types';

@injectable({ dependencies: [IGetRateOptionsUseCaseType, ISubmitRateUseCaseType, ICoordinatorServiceType] })
export class RateScreenViewModel extends ViewModel<RateViewData> implements IRateScreenViewModel {
  constructor(
    private readonly getOptions: IGetRateOptionsUseCase,
    private readonly submitRate: ISubmitRateUseCase,
    private readonly coordinatorService: ICoordinatorService,
  ) {
    super({ loading: false, error: '' });
  }

  readonly getRateOptions = (id: Id): Promise<void> =>
    whileLoading(this, async () => {
      const { value } = await this.getOptions.execute(id);
      this.updateViewData({ dto: value });
    });

  /**
   * Filling goes by comparing ids, so the icons must come in ascending order. Pressing id 3 of 5
   * selects 1, 2 and 3 and clears 4 and 5; pressing id 1 still leaves one selected, so an answer
   * cannot be taken back entirely.
   */
  readonly sectionRated = (section: RateSection, { id }: RateItem): void => {
    const { dto } = this.viewData;
    if (!dto) return;
    const items = section.items.map((item) => ({ ...item, selected: item.id <= id }));
    const sections = dto.sections.map((other) => (other.id === section.id ? { ...other, items } : other));
    this.updateViewData({ dto: { ...dto, sections } });
  };

  readonly submit = async (id: Id): Promise<void> => {
    const { dto } = this.viewData;
    // Does nothing before a questionnaire has loaded. A failure leaves `dto` untouched, so the
    // customer can submit the same answers again.
    if (dto) await whileLoading(this, () => this.submitRate.execute(id, dto));
  };

  readonly close = (): void => {
    this.coordinatorService.dismiss();
  };

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });
}
