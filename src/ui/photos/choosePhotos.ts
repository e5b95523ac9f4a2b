import { t } from '@/i18n';
import { showAlert } from '@/platform/alert';
import { type PickedPhoto, type PickOptions, pickPhotos } from '@/platform/photos';

/** Lets the user take photos or choose them from his library. Nothing is called when he changes his mind. */
export function choosePhotos(take: (photos: PickedPhoto[]) => unknown, options?: PickOptions): void {
  const pickFrom = async (source: 'camera' | 'gallery') => {
    try {
      const photos = await pickPhotos(source, options);
      if (photos.length > 0) void take(photos);
    } catch {
      showAlert(t('errors.somethingWrong.title'), t('errors.somethingWrong.message'));
    }
  };
  showAlert(t('prompts.imageOptions.title'), t('prompts.imageOptions.message'), [
    { text: t('prompts.imageOptions.camera'), onPress: () => void pickFrom('camera') },
    { text: t('prompts.imageOptions.library'), onPress: () => void pickFrom('gallery') },
    { text: t('labels.cancel'), style: 'cancel' },
  ]);
}
