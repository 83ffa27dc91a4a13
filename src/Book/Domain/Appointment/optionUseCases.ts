import type { DurationOption, RecurringOption, TimeOption } from '#/Book/Data/Appointment/types';
import { IBookConfigurationRepositoryType, type IBookConfigurationRepository } from '#/Book/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type {
  IGetCurrencyCodeUseCase,
  IGetDialingCodeUseCase,
  IGetDurationOptionsUseCase,
  IGetRecurringOptionsUseCase,
  IGetTimeOptionsUseCase,
  ISetDurationStepUseCase,
} from './types';

// What the editor of appointments offers, and hosts that draw a calendar of their own.

@injectable({ dependencies: [IBookConfigurationRepositoryType] })
export class GetDurationOptionsUseCase implements IGetDurationOptionsUseCase {
  constructor(private readonly options: IBookConfigurationRepository) {}

  execute(): Observable<DurationOption[]> {
    return this.options.getDurationOptions();
  }
}

@injectable({ dependencies: [IBookConfigurationRepositoryType] })
export class GetTimeOptionsUseCase implements IGetTimeOptionsUseCase {
  constructor(private readonly options: IBookConfigurationRepository) {}

  execute(kind?: 'from' | 'to'): Observable<TimeOption[]> {
    return kind === 'from' ? this.options.getFromTimeOptions() : this.options.getToTimeOptions();
  }
}

@injectable({ dependencies: [IBookConfigurationRepositoryType] })
export class GetRecurringOptionsUseCase implements IGetRecurringOptionsUseCase {
  constructor(private readonly options: IBookConfigurationRepository) {}

  execute(): Observable<RecurringOption[]> {
    return this.options.getRecurringOptions();
  }
}

@injectable({ dependencies: [IBookConfigurationRepositoryType] })
export class GetCurrencyCodeUseCase implements IGetCurrencyCodeUseCase {
  constructor(private readonly options: IBookConfigurationRepository) {}

  execute(): Observable<string | undefined> {
    return this.options.getCurrencyCode();
  }
}

@injectable({ dependencies: [IBookConfigurationRepositoryType] })
export class GetDialingCodeUseCase implements IGetDialingCodeUseCase {
  constructor(private readonly options: IBookConfigurationRepository) {}

  execute(): Observable<string> {
    return this.options.getDialingCode();
  }
}

@injectable({ dependencies: [IBookConfigurationRepositoryType] })
export class SetDurationStepUseCase implements ISetDurationStepUseCase {
  constructor(private readonly options: IBookConfigurationRepository) {}

  execute(seconds: number): void {
    return this.options.setDurationStep(seconds / 60);
  }
}
