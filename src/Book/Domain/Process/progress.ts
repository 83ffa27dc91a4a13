/*
 * Derives a value and a maximum from each state that the observed process reports. On the summary
 * neither is touched, so the last question's progress stays until `finish` raises the value to the
 * maximum.
 */
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { BookingProcessProgress, BookingProcessState } from '../types';

/** How far the customer has come among the service's questions. The summary belongs to the last of them. */
export function followProgress(
  state: Observable<BookingProcessState>,
  owner: object,
): Observable<BookingProcessProgress> {
  const progress = new Observable<BookingProcessProgress>({ value: 0, max: 0 });
  state.observe(owner, ({ process_step, transaction, choice_items }) => {
    if (process_step === 'init') progress.update({ value: 0 });
    else if (process_step === 'finish') progress.update({ value: progress.value.max });
    else if (transaction?.state?.position !== 'on_summary') {
      const questions = transaction?.service?.choices ?? [];
      const shown = choice_items.find(({ visible }) => visible);
      // Counts from 0: the second of 4 questions gives 1 of 4, the last one 3. Where none is
      // found, -1 becomes 0.
      progress.next({
        value: Math.max(
          0,
          questions.findLastIndex(({ id }) => id === shown?.id),
        ),
        max: questions.length,
      });
    }
  });
  return progress;
}
