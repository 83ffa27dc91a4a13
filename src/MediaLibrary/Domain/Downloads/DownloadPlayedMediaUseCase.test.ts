import { Observable } from '#/Core/Frame/Observables/Observable';
import type { IMediaRepository } from '#/MediaLibrary/Data/types';
import type { IMediaLibraryEventsService } from '../types';
import { DownloadPlayedMediaUseCase } from './DownloadPlayedMediaUseCase';

test('why a download cannot begin is told to the business, and that it cannot to the customer', async () => {
  const refusal = new Error('The server refused the file with status 404');
  const repository = {
    getPlayedMedia: () => new Observable({ id: 607, title: 'Night hum' }),
    getDownloadErrorLocalization: () => ({ unknown_error: { description: 'Unable to download' } }),
  } as unknown as IMediaRepository;
  const sendMediaException = jest.fn();
  const events = { sendMediaException } as unknown as IMediaLibraryEventsService;
  const useCase = new DownloadPlayedMediaUseCase(repository, { execute: () => Promise.reject(refusal) }, events);
  await expect(useCase.execute()).rejects.toThrow('Unable to download Night hum!');
  expect(sendMediaException).toHaveBeenCalledWith(refusal, 607);
});
