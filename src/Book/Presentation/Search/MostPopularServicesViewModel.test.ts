import type { ICoordinator } from '#/Book/Domain/types';
import type { BookableService } from '#/Book/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { release } from '#/Core/Frame/Observables/ownership';
import { MostPopularServicesViewModel } from './MostPopularServicesViewModel';

const settle = () => new Promise(setImmediate);

test('who comes back to the page has the services of now, and none of a former region', async () => {
  const errors = jest.spyOn(console, 'error').mockImplementation();
  const answers: Array<Promise<string>> = [];
  const getServices = {
    execute: async () => {
      const title = await answers.shift()!;
      return { title, value: new Observable<BookableService[]>([{ id: 1, title }]) };
    },
  };
  let isHere = true;
  let move = () => {};
  const coordinator: Pick<ICoordinator, 'isProcessShown' | 'onRouteChange'> = {
    isProcessShown: () => isHere,
    onRouteChange: (callback) => {
      move = () => callback({ route: '', params: {}, path: '' });
      return () => (move = () => {});
    },
  };
  const comeBack = async (answer: Promise<string>) => {
    answers.push(answer);
    move();
    await settle();
    return viewModel.viewData.services.map(({ title }) => title);
  };
  answers.push(Promise.reject(new Error('Offline')));
  const viewModel = new MostPopularServicesViewModel(getServices, coordinator);
  await settle();
  expect(viewModel.viewData.services).toEqual([]);
  isHere = false;
  move();
  isHere = true;
  expect(await comeBack(Promise.resolve('Massage'))).toEqual(['Massage']);

  let answerLate: (title: string) => void = () => {};
  await comeBack(new Promise((resolve) => (answerLate = resolve)));
  expect(await comeBack(Promise.resolve('Bush massage'))).toEqual(['Bush massage']);
  answerLate('Massage');
  await settle();
  expect(viewModel.viewData.title).toBe('Bush massage');
  expect(await comeBack(Promise.reject(new Error('Offline')))).toEqual([]);

  release(viewModel);
  move();
  expect(answers).toEqual([]);
  errors.mockRestore();
});
