import { Observable } from '#/Core/Frame/Observables/Observable';
import { DownloadStates, type DownloadState } from '#/MediaLibrary/Data/Downloads/types';
import type { ICoordinatorService, IDownloadService, IMediaLibraryEventsService } from '../types';
import { DownloadMediaUseCase } from './DownloadMediaUseCase';

/** What a press leads to, in order, when the customer answers the question so. */
const press = async (
  downloadState: number | undefined,
  answer?: boolean | null,
  download_url: string | undefined = '/7',
) => {
  const steps: string[] = [];
  const step = (name: string, result?: unknown) => async () => (steps.push(name), result);
  const useCase = new DownloadMediaUseCase(
    {
      download: step('download'),
      remove: step('remove'),
      getDownloadedItem: async () => new Observable({ resume: step('resume') }),
    } as Partial<Record<keyof IDownloadService, unknown>> as IDownloadService,
    {
      requestToDownloadItem: step('download?', answer),
      requestToRemoveDownloadedItem: step('delete?', answer),
      requestToCancelDownloadItem: step('cancel?', answer),
      resumeDownloadItem: step('try again?', answer),
    } as Partial<Record<keyof ICoordinatorService, unknown>> as ICoordinatorService,
    {
      sendDownloadMediaEvent: step('media_downloaded'),
      sendDeleteDownloadedMediaEvent: step('media_delete_download'),
    } as Partial<Record<keyof IMediaLibraryEventsService, unknown>> as IMediaLibraryEventsService,
  );
  const media = { id: 7, download_url, downloadState: downloadState as DownloadState };
  expect(await useCase.execute(media)).toBe(media);
  return steps;
};

const { not_downloaded, canceled, error, paused, downloading, pending, downloaded } = DownloadStates;
const download = ['media_downloaded', 'download'];
const remove = ['media_delete_download', 'remove'];

test.each<[number | undefined, boolean | null | undefined, string[]]>([
  [undefined, false, ['download?']],
  [undefined, true, ['download?', ...download]],
  [not_downloaded, true, ['download?', ...download]],
  [canceled, true, ['download?', ...download]],
  [error, null, ['try again?']],
  [error, false, ['try again?', ...remove]],
  [error, true, ['try again?', ...download]],
  [paused, undefined, ['resume']],
  [downloading, true, ['cancel?', ...remove]],
  [pending, false, ['cancel?']],
  [downloaded, true, ['delete?', ...remove]],
  [downloaded, false, ['delete?']],
  [7, true, []],
])('in state %s the answer %s leads to %j', async (state, answer, steps) => {
  expect(await press(state, answer)).toEqual(steps);
});

test('a recording without a link cannot be downloaded', async () => {
  await expect(press(undefined, true, '')).rejects.toThrow('No link for download!');
});
