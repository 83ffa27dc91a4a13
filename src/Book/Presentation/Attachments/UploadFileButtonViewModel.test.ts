import type { UploadedFile } from '#/Core/Frame/Contracts/server';
import { UploadFileButtonViewModel } from './UploadFileButtonViewModel';

const photos = (...names: string[]): UploadedFile[] => names.map((token) => ({ token, url: `/files/${token}` }));

test('photos join those that the booking holds by the time that they arrive', async () => {
  let arrive = (_files: UploadedFile[]) => {};
  const viewModel = new UploadFileButtonViewModel({ execute: () => new Promise((resolve) => (arrive = resolve)) });
  viewModel.setImages(photos('knee'));
  const uploading = viewModel.upload();
  viewModel.setImages(photos('knee', 'back'));
  arrive(photos('neck'));
  expect(await uploading).toEqual(photos('neck'));
  expect(viewModel.viewData.files).toEqual(photos('knee', 'back', 'neck'));
});

test('a refused photo is told of until the next one begins, and takes nothing away', async () => {
  const execute = jest.fn().mockRejectedValueOnce(new Error('This file is too large.'));
  const viewModel = new UploadFileButtonViewModel({ execute: execute.mockResolvedValue(photos('back')) });
  viewModel.setImages(photos('knee'));
  await expect(viewModel.upload()).rejects.toThrow('too large');
  expect(viewModel.viewData).toEqual({ files: photos('knee'), error: 'This file is too large.' });
  await viewModel.upload();
  expect(viewModel.viewData).toEqual({ files: photos('knee', 'back'), error: '' });
});

test('a full list opens no picker', async () => {
  const execute = jest.fn().mockResolvedValue(photos('one', 'two', 'three'));
  const viewModel = new UploadFileButtonViewModel({ execute });
  // The limit counts before the customer chooses, not after.
  await viewModel.upload({ max: 2 });
  await expect(viewModel.upload({ max: 2 })).rejects.toThrow('You have reached the maximum number of files!');
  expect(viewModel.viewData.error).toBe('max_number_of_files');
  expect(execute).toHaveBeenCalledTimes(1);
});
