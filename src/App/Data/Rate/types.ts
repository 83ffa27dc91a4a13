import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { Id } from '../types';

export interface RateItem {
  /** Its place in the row, from 1. */
  id: number;
  selected: boolean;
}

/** A question, answered on a row of icons. */
export interface RateSection {
  id: number;
  title: string;
  items: RateItem[];
}

export interface RateQuestionnaire {
  title: string;
  subtitle: string;
  sections: RateSection[];
  buttonTitle: string;
}

export interface IRateRepository {
  /** As it was last handed out. */
  readonly rate: Observable<RateQuestionnaire>;
  /** Blank, for each time that something is rated. */
  getRateOptions(id: Id): Promise<Observable<RateQuestionnaire>>;
  submitRate(id: Id, answers: RateQuestionnaire): Promise<boolean>;
}

export const IRateRepositoryType: Token<IRateRepository> = { description: 'IRateRepository' };
