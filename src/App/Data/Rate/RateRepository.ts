/*
 * Builds a fixed questionnaire of two questions in memory and holds the latest one in `rate`.
 * Asking for the options replaces it with a blank one, so marks from an earlier rating do not
 * carry over. Submitting reads nothing and resolves with true.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { IRateRepository, RateItem, RateQuestionnaire } from './types';

/**
 * Each row counts from 1 on its own, so item ids repeat between the two sections.
 */
const createItems = (count: number): RateItem[] =>
  Array.from({ length: count }, (_, place) => ({ id: place + 1, selected: false }));

const createQuestionnaire = () =>
  new Observable<RateQuestionnaire>({
    title: 'Congratulations!',
    subtitle: 'You have completed a breath journey.',
    sections: [
      { id: 1, title: 'How did you feel before you start?', items: createItems(8) },
      { id: 2, title: 'How do you feel now?', items: createItems(10) },
    ],
    buttonTitle: 'Submit',
  });

/** The questions are the application's own, and servers have no place for the answers: nothing leaves the device. */
@injectable({ type: 'singleton' })
export class RateRepository implements IRateRepository {
  rate = createQuestionnaire();

  async getRateOptions(): Promise<Observable<RateQuestionnaire>> {
    this.rate = createQuestionnaire();
    return this.rate;
  }

  async submitRate(): Promise<boolean> {
    return true;
  }
}
