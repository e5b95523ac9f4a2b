import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';
import type { OpenPicker } from '.';

const OPTIONS: ImagePickerOptions = {
  mediaTypes: 'images',
  quality: 0.8,
  // iPhones keep their photos as HEIC, which most browsers don't draw: this asks for JPEG.
  preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
};

export const openPicker: OpenPicker = async (source, multiple) => {
  const { assets } =
    source === 'camera'
      ? await launchCameraAsync(OPTIONS)
      : await launchImageLibraryAsync({ ...OPTIONS, allowsMultipleSelection: multiple });
  return (assets ?? []).map(({ uri, fileName, mimeType, width, height }) => ({
    uri,
    name: fileName ?? uri.split('/').pop()!,
    type: mimeType ?? 'image/jpeg',
    width,
    height,
  }));
};
