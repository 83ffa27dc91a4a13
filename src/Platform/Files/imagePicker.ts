import {
  type ImagePickerOptions,
  type ImagePickerResult,
  UIImagePickerPreferredAssetRepresentationMode,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import type { ImagePicker, PickedAsset, PickOptions } from './types';

const optionsOf = ({ video, multiple, quality = 1 }: PickOptions = {}): ImagePickerOptions => ({
  mediaTypes: video ? ['videos'] : ['images'],
  allowsMultipleSelection: multiple,
  quality,
  // An iPhone would hand over its HEIC pictures, which most browsers can't show.
  preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
});

const assetsOf = ({ assets }: ImagePickerResult): PickedAsset[] =>
  (assets ?? []).map(({ uri, width, height, mimeType, duration }) => ({
    uri,
    width,
    height,
    type: mimeType,
    duration: duration ?? undefined,
  }));

export const imagePicker: ImagePicker = {
  // The system's own picker hands over the chosen pictures alone and needs no permission.
  fromLibrary: async (options) => assetsOf(await launchImageLibraryAsync(optionsOf(options))),

  async fromCamera(options) {
    const { granted } = await requestCameraPermissionsAsync();
    if (!granted) throw new Error('The application has no permission to use the camera');
    return assetsOf(await launchCameraAsync({ ...optionsOf(options), allowsMultipleSelection: false }));
  },
};
