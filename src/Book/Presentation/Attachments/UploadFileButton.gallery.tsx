import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { API_URL } from '#/Platform/Device/environment';
import type { UploadFileButtonViewData } from './types';
import { UploadFileButtonComponent } from './UploadFileButtonComponent';

const Attachments = (viewData: Partial<UploadFileButtonViewData>) => (
  <UploadFileButtonComponent
    viewModel={{
      viewData: { files: [], error: '', ...viewData },
      setImages: () => undefined,
      upload: async () => [],
    }}
  />
);

const files = ['stones', 'yoga', 'lotus', 'night', 'dunes'].map((scene) => ({
  token: scene,
  url: `${API_URL}/files/${scene}-square.jpg`,
}));

export const gallery: Gallery = {
  title: 'Photos for a booking',
  states: {
    'none yet': () => <Attachments />,
    'five of ten': () => <Attachments files={files} />,
    'a refused one': () => <Attachments files={files.slice(0, 1)} error="This file is larger than 10 MB." />,
    'no more allowed': () => <Attachments files={files} error="max_number_of_files" />,
  },
};
