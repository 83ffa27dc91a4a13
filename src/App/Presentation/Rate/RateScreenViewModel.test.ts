import { RateRepository } from '#/App/Data/Rate/RateRepository';
import { GetRateOptionsUseCase } from '#/App/Domain/Rate/GetRateOptionsUseCase';
import { SubmitRateUseCase } from '#/App/Domain/Rate/SubmitRateUseCase';
import type { ICoordinatorService } from '#/App/Domain/types';
import { RateScreenViewModel } from './RateScreenViewModel';

const setUp = async () => {
  const repository = new RateRepository();
  const service = { dismiss: jest.fn() };
  const coordinatorService = service as unknown as ICoordinatorService;
  const viewModel = new RateScreenViewModel(
    new GetRateOptionsUseCase(repository),
    new SubmitRateUseCase(coordinatorService, repository),
    coordinatorService,
  );
  await viewModel.getRateOptions(7);
  // `place` counts questions from 0 and `icon` counts icons from 1, so `rate(0, 5)` presses the
  // fifth icon of the first question. The section is read anew on each call, as `sectionRated`
  // replaces it.
  const rate = (place: number, icon: number) => {
    const section = viewModel.viewData.dto!.sections[place]!;
    viewModel.sectionRated(section, section.items[icon - 1]!);
  };
  const getFilled = () =>
    viewModel.viewData.dto!.sections.map(({ items }) => items.map(({ selected }) => (selected ? '*' : '-')).join(''));
  return { viewModel, repository, service, rate, getFilled };
};

test('all icons up to the pressed one are filled, and whoever comes back begins anew', async () => {
  const { viewModel, rate, getFilled } = await setUp();
  rate(0, 5);
  rate(1, 10);
  // Five icons were filled before; pressing the second empties the third to the fifth again and
  // leaves the other question as it was.
  rate(0, 2);
  expect(getFilled()).toEqual(['**------', '**********']);
  await viewModel.getRateOptions(8);
  expect(getFilled()).toEqual(['--------', '----------']);
});

test('the answers are handed in with what they are about; the screen closes only once they are taken', async () => {
  const { viewModel, repository, service, rate } = await setUp();
  rate(0, 5);
  // Rejects just once. The next call reaches the real method, so the second submit succeeds with
  // the answers that were kept through the failure.
  const submit = jest.spyOn(repository, 'submitRate').mockRejectedValueOnce(new Error('The studio is closed.'));
  await viewModel.submit(7);
  expect(viewModel.viewData).toMatchObject({ loading: false, error: 'The studio is closed.' });
  expect(service.dismiss).not.toHaveBeenCalled();
  await viewModel.submit(7);
  expect(submit).toHaveBeenLastCalledWith(7, viewModel.viewData.dto);
  expect(service.dismiss).toHaveBeenCalledTimes(1);
});
