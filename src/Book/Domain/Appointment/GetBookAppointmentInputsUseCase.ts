import { IBookRepositoryType, RepeatRecurringOptionID, type IBookRepository } from '#/Book/Data/Appointment/types';
import {
  IBookConfigurationRepositoryType,
  IBookPayloadRepositoryType,
  type IBookConfigurationRepository,
  type IBookPayloadRepository,
} from '#/Book/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { BookAppointmentInputs, IGetBookAppointmentInputsUseCase } from './types';

@injectable({ dependencies: [IBookRepositoryType, IBookConfigurationRepositoryType, IBookPayloadRepositoryType] })
export class GetBookAppointmentInputsUseCase implements IGetBookAppointmentInputsUseCase {
  constructor(
    private readonly repository: Pick<IBookRepository, 'getForm' | 'getBookAppointment'>,
    private readonly options: Pick<IBookConfigurationRepository, 'getRecurringOptions'>,
    private readonly payload: Pick<IBookPayloadRepository, 'getHidePrice' | 'getHideClient' | 'getHideUnit'>,
  ) {}

  execute(): Observable<BookAppointmentInputs> {
    const inputs = new Observable<BookAppointmentInputs>({});
    let form: object | undefined;
    this.repository.getBookAppointment().observe(this, () => {
      if (form === this.repository.getForm()) return;
      form = this.repository.getForm();
      inputs.next(this.getInputs());
    });
    return inputs;
  }

  private getInputs(): BookAppointmentInputs {
    const { id, unit, service, date, recurring_option, disabled_reschedule } = this.repository.getForm().value;
    const isSaved = !!id;
    const [time, fixed] = [{ disabled: !!disabled_reschedule }, { disabled: isSaved }];
    const isPast = isSaved && !!date && getDay(date) < getDay(new Date());
    const isOfPlan = recurring_option?.id === RepeatRecurringOptionID;
    return {
      service: { disabled: isSaved || !!service },
      ...(!this.payload.getHidePrice().value && { price: {} }),
      duration: time,
      // Without a choice there is nothing to ask.
      ...(this.options.getRecurringOptions().value.length > 1 && {
        recurring_option: { disabled: isPast || isOfPlan },
      }),
      date: time,
      from: time,
      to: time,
      ...(!this.payload.getHideClient().value && { client: fixed }),
      comment: {},
      ...(!this.payload.getHideUnit().value && { unit: { disabled: isSaved || !!unit } }),
    };
  }
}

const getDay = (date: Date): number => new Date(date).setHours(0, 0, 0, 0);
