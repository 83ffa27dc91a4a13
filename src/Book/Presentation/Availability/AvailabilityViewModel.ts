import { findTimeslotChoice } from '#/Book/Data/Choices/availabilityChoices';
import type { AvailabilityQuery } from '#/Book/Data/types';
import {
  IBookingTransactionServiceType,
  ICoordinatorServiceType,
  type IBookingTransactionService,
  type ICoordinatorService,
} from '#/Book/Domain/types';
import {
  IGetUserUseCaseType,
  type AvailabilityDate,
  type ChoiceItem,
  type Id,
  type IGetUserUseCase,
  type TimeslotChoice,
} from '#/Book/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Handle } from '#/Core/Frame/Observables/ownership';
import { toDayKey } from '#/Core/Presentation/Components/Fields/Date/monthGrid';
import type { SectionHandle } from '#/Core/Presentation/Components/Scrolling/useSteps';
import type { AvailabilityViewData, IAvailabilityViewModel } from './types';

/** Keeps which day is open. Which time is picked is the booking's answer, and stands there alone. */
@injectable({ dependencies: [IBookingTransactionServiceType, ICoordinatorServiceType, IGetUserUseCaseType] })
export class AvailabilityViewModel extends ViewModel<AvailabilityViewData> implements IAvailabilityViewModel {
  private strip: SectionHandle | undefined;
  private following: Handle | undefined;

  constructor(
    private readonly bookings: Pick<IBookingTransactionService, 'getAvailabilityConfig' | 'requireMembership'>,
    private readonly coordinator: Pick<ICoordinatorService, 'navigateToMembership'>,
    getUser?: IGetUserUseCase,
  ) {
    super({ is_day_chosen: false, has_membership: false, error: '' });
    getUser
      ?.execute()
      .then((user) => user.observe(this, (one) => this.updateViewData({ has_membership: !!one?.membership })))
      .catch(reportError);
  }

  readonly open = (transactionId: Id): Promise<void> =>
    this.try(async () => {
      this.updateViewData({ is_day_chosen: false, asked_day: undefined });
      await this.load({ booking_transaction_id: transactionId });
      this.scrollToDay();
    });

  readonly onDatePress = (transactionId: Id, from: Date): Promise<void> =>
    this.try(async () => {
      const asked = toDayKey(from);
      this.updateViewData({ asked_day: undefined });
      const find = () => this.viewData.config?.availabilities?.find(({ date }) => date === asked);
      if (!find()) await this.load({ booking_transaction_id: transactionId, from });
      // Also where it has no free time. A day that the studio leaves out gives way to the next one.
      const day = find();
      if (day) this.onAvailabilityPress(day);
      this.updateViewData({ is_day_chosen: true, asked_day: asked });
      this.scrollToDay();
    });

  readonly onAvailabilityPress = (date: AvailabilityDate): void => {
    const { config } = this.viewData;
    const open = (one: AvailabilityDate): AvailabilityDate => {
      const selected = one.id === date.id;
      return selected === !!one.selected ? one : { ...one, selected };
    };
    // The engine's records stay as they are.
    this.updateViewData({
      config: { ...config, availabilities: config?.availabilities?.map(open) },
      is_day_chosen: true,
      asked_day: undefined,
    });
  };

  readonly onChoiceItemPress = (price: ChoiceItem): Promise<TimeslotChoice[] | undefined> =>
    this.try(async () => {
      const isForMembers = price.tags?.includes('member_price');
      if (isForMembers && !(await this.bookings.requireMembership())) return undefined;
      return findTimeslotChoice(this.viewData.config ?? {}, price);
    });

  readonly navigateToMembership = (transactionId: Id): Promise<void> =>
    this.try(async () => {
      await this.coordinator.navigateToMembership(transactionId);
    });

  readonly setSectionRef = (strip: SectionHandle): void => {
    this.strip = strip;
  };

  readonly onDismissError = (): void => this.updateViewData({ error: '' });

  private async load(query: AvailabilityQuery): Promise<void> {
    const availability = await this.bookings.getAvailabilityConfig(query);
    this.following?.unsubscribe();
    this.following = availability.observe(this, (config) => {
      const { availabilities = [] } = config;
      // Days of which none is open have only just come from the server: the engine prepares them next.
      if (!availabilities.length || availabilities.some(({ selected }) => selected)) this.updateViewData({ config });
    });
  }

  private scrollToDay(): void {
    const open = this.viewData.config?.availabilities?.findIndex(({ selected }) => selected) ?? 0;
    this.strip?.scrollToIndex(Math.max(0, open));
  }

  private async try<T>(work: () => Promise<T>): Promise<T | undefined> {
    this.onDismissError();
    try {
      return await work();
    } catch (error) {
      this.updateViewData({ error: (error as Error).message });
      return undefined;
    }
  }
}
