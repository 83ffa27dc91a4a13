import type { ICoordinatorService, PopUpParams } from '#/Core/Frame/Contracts/navigation';
import { ImportUseCase } from './ImportUseCase';

const photos = [
  { uri: 'file:///1.jpg', width: 3, height: 4 },
  { uri: 'file:///2.jpg', width: 3, height: 4 },
];

const setUp = () => {
  const popUps: PopUpParams[] = [];
  const calls: unknown[][] = [];
  const useCase = new ImportUseCase(
    {
      showPopUp: async (popUp: PopUpParams) => String(popUps.push(popUp)),
      hidePopUp: () => String(calls.push(['hidePopUp'])),
      showError: async (popUp: PopUpParams) => String(calls.push(['showError', popUp.description])),
      launchGallery: async (options: unknown) => {
        calls.push(['gallery', options]);
        return photos;
      },
      launchCamera: async () => Promise.reject(new Error('No camera')),
    } as unknown as ICoordinatorService,
    {
      getImportLocalization: () => ({
        camera: 'Camera',
        gallery: 'Gallery',
        cancel: 'Cancel',
        description: 'Which ones?',
      }),
    } as never,
  );
  const press = (action: string) => popUps[0]?.interactions?.find((button) => button.action === action)?.onPress?.();
  return { useCase, popUps, calls, press };
};

test('the chosen photos come from where the user takes them', async () => {
  const { useCase, popUps, calls, press } = setUp();
  const result = useCase.execute({ title: 'Photos', multiple: true });
  expect(popUps).toMatchObject([
    {
      title: 'Photos',
      description: 'Which ones?',
      interactions: [{ text: 'Cancel' }, { text: 'Camera' }, { text: 'Gallery' }],
    },
  ]);
  press('gallery');
  expect(await result).toEqual(photos);
  expect(calls).toEqual([['hidePopUp'], ['gallery', { multiple: true }]]);
});

test('who cancels has chosen no photo', async () => {
  const { useCase, press } = setUp();
  const result = useCase.execute();
  press('cancel');
  expect(await result).toEqual([]);
});

test('a refused camera is told to the user and to the caller', async () => {
  const { useCase, popUps, calls, press } = setUp();
  const result = useCase.execute({ description: 'For your profile' });
  expect(popUps[0]?.description).toBe('For your profile');
  press('camera');
  await expect(result).rejects.toThrow('No camera');
  expect(calls).toEqual([['hidePopUp'], ['showError', 'No camera']]);
});
