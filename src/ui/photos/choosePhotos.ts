import { t } from '@/i18n';
import { noop } from '@/lib/values';
import { showAlert } from '@/platform/alert';
import { device } from '@/platform/device';
import { type PickedPhoto, type PickOptions, pickPhotos } from '@/platform/photos';

/**
 * Lets the user take photos or choose them from his library. `take` is not called when he changes his mind. A phone gives
 * them a while after he is back in the form, when it has read them all: `setBusy` tells of that.
 */
export function choosePhotos(
  take: (photos: PickedPhoto[]) => unknown,
  options?: PickOptions,
  setBusy: (isBusy: boolean) => void = noop,
): void {
  const pickFrom = async (source: 'camera' | 'gallery') => {
    if (device.system !== 'web') setBusy(true); // a browser may never tell that he has changed his mind
    try {
      const photos = await pickPhotos(source, options);
      // A browser gives no size of what it can't draw, such as an iPhone's HEIC. Most others would not see it either.
      const hidden = photos.filter(({ width }) => !width);
      const names = hidden.map(({ name }) => name).join(', ');
      if (names) showAlert(t('errors.uploadImage.title'), t('errors.uploadImage.notDrawn', { names }));
      if (photos.length > hidden.length) void take(photos.filter((photo) => !hidden.includes(photo)));
    } catch {
      showAlert(t('errors.somethingWrong.title'), t('errors.somethingWrong.message'));
    }
    setBusy(false);
  };
  showAlert(t('prompts.imageOptions.title'), t('prompts.imageOptions.message'), [
    { text: t('prompts.imageOptions.camera'), onPress: () => void pickFrom('camera') },
    { text: t('prompts.imageOptions.library'), onPress: () => void pickFrom('gallery') },
    { text: t('labels.cancel'), style: 'cancel' },
  ]);
}
