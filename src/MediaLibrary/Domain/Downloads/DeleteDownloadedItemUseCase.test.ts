import { Observable } from '#/Core/Frame/Observables/Observable';
import { DownloadStates, type DownloadItem } from '#/MediaLibrary/Data/Downloads/types';
import type { ICoordinatorService, IDownloadService } from '../types';
import { DeleteDownloadedItemUseCase } from './DeleteDownloadedItemUseCase';

test.each([
  ['no download', null, true, []],
  ['a running one', DownloadStates.downloading, true, ['cancel?', 'remove']],
  ['a finished one', DownloadStates.downloaded, true, ['delete?', 'remove']],
  ['a refusal', DownloadStates.downloaded, false, ['delete?']],
])('with %s only what the customer confirms is deleted', async (_, status, answer, expected) => {
  const steps: string[] = [];
  const step = (name: string) => async () => (steps.push(name), answer);
  const item = status === null ? null : ({ status } as DownloadItem);
  const downloads = { getDownloadedItem: async () => new Observable(item), remove: step('remove') };
  const coordinator: Partial<ICoordinatorService> = {
    requestToCancelDownloadItem: step('cancel?'),
    requestToRemoveDownloadedItem: step('delete?'),
  };
  await new DeleteDownloadedItemUseCase(
    downloads as unknown as IDownloadService,
    coordinator as ICoordinatorService,
  ).execute(7);
  expect(steps).toEqual(expected);
});
