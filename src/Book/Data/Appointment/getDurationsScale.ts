import type { BookableService } from '#/Book/types';
import { findChoiceItemByType } from '../Choices/choiceItems';
import type { DurationScale } from './types';

/** How long an appointment may be, in minutes, 0 for no limit. The service counts in hours. */
export function getDurationsScale(service?: BookableService): Required<DurationScale> {
  const { min_value, max_value } = findChoiceItemByType(service?.choices ?? [], 'hours') ?? {};
  return { min: Number(min_value ?? 0) * 60, max: Number(max_value ?? 0) * 60 };
}
