import type { ImagePicker, PickedAsset, PickOptions } from './types';

const chooseFiles = ({ video, multiple = false }: PickOptions = {}, isCamera = false): Promise<File[]> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    Object.assign(input, { type: 'file', accept: video ? 'video/*' : 'image/*', multiple, hidden: true });
    // For phones: a computer shows its files then too.
    if (isCamera) input.setAttribute('capture', '');
    const end = () => {
      input.remove();
      resolve([...(input.files ?? [])]);
    };
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    // Safari may forget one that is not in the page.
    document.body.append(input);
    input.click();
  });

/** Pictures and videos that this browser cannot show have no size. */
async function measure(uri: string, isVideo: boolean): Promise<Omit<PickedAsset, 'uri'>> {
  if (!isVideo) {
    const picture = new Image();
    picture.src = uri;
    await picture.decode().catch(() => {});
    return { width: picture.naturalWidth, height: picture.naturalHeight };
  }
  const video = document.createElement('video');
  await new Promise((resolve) => {
    video.addEventListener('loadedmetadata', resolve);
    video.addEventListener('error', resolve);
    video.preload = 'metadata';
    video.src = uri;
  });
  return { width: video.videoWidth, height: video.videoHeight, duration: (video.duration || 0) * 1000 };
}

async function toAsset(file: File): Promise<PickedAsset> {
  const { name, type } = file;
  // The customer may choose any file all the same.
  const [, kind] = /^(image|video)\//.exec(type) ?? [];
  if (!kind) throw new Error(`"${name}" is neither a picture nor a video`);
  const uri = URL.createObjectURL(file);
  return { uri, type, ...(await measure(uri, kind === 'video')) };
}

export const imagePicker: ImagePicker = {
  fromLibrary: async (options) => Promise.all((await chooseFiles(options)).map(toAsset)),
  fromCamera: async (options) => Promise.all((await chooseFiles({ ...options, multiple: false }, true)).map(toAsset)),
};
