import { File, Paths } from 'expo-file-system';
import * as Sharing from 'expo-sharing';
import { Share } from 'react-native';
import type { ShareFile, ShareText } from '.';

export const shareFile: ShareFile = async ({ name, type, base64 }) => {
  const file = new File(Paths.cache, name);
  file.create({ overwrite: true });
  file.write(base64, { encoding: 'base64' });
  await Sharing.shareAsync(file.uri, { mimeType: type });
};

export const shareText: ShareText = async (title, text) => void (await Share.share({ title, message: text }));
