import type { ICoordinatorService, Interaction } from '../Contracts/navigation';

type Button<T> = Interaction & { answer: T };

export interface Question {
  title?: string;
  description?: string;
  deny: string;
  accept: string;
}

/** Completes with the answer. There always is one: who leaves the question has pressed its way out. */
export const ask = <T>(
  buttons: Array<Button<T>>,
  show: (interactions: Interaction[]) => Promise<unknown>,
  hide: () => unknown,
): Promise<T> =>
  new Promise((resolve, reject) => {
    const interactions = buttons.map(({ answer, ...button }) => ({
      ...button,
      onPress: () => {
        hide();
        resolve(answer);
      },
    }));
    show(interactions).catch(reject);
  });

export const askToConfirm = (
  coordinatorService: Pick<ICoordinatorService, 'showPopUp' | 'hidePopUp'>,
  { title, description, deny, accept }: Question,
): Promise<boolean> =>
  ask(
    [
      { action: 'no', type: 'tertiary', text: deny, answer: false },
      { action: 'yes', type: 'primary', text: accept, answer: true },
    ],
    (interactions) => coordinatorService.showPopUp({ title, description, interactions }),
    () => coordinatorService.hidePopUp(),
  );
