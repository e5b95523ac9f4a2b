import type { useNotePhotos } from '@/farm/notes/photos';
import { LocationImage } from '@/ui/photos/LocationImage';
import type { ImageAttachment } from '@/ui/photos/attachment';
import { PhotoPager } from '@/ui/photos/PhotoPager';

export type Photos = ReturnType<typeof useNotePhotos>;

type NotePhotosProps = { photos: Photos; removable?: boolean; hasAIComment?: boolean; aspectRatio?: number };

/** Nobody would look behind the others for the one that holds his note back. */
const failedFirst = (a: ImageAttachment, b: ImageAttachment) => Number(!!b.hasFailed) - Number(!!a.hasFailed);

/** The photos of a note that is being written */
export const NotePhotos = ({ photos, removable = true, hasAIComment, aspectRatio = 1 }: NotePhotosProps) => (
  <PhotoPager
    photos={[...photos.images].sort(failedFirst)}
    keyExtractor={({ localId }) => localId}
    renderPhoto={(image) => (
      <LocationImage
        image={image}
        removable={removable}
        confirmBeforeRemove
        onImageRemove={photos.deleteImage}
        onSendAgain={photos.sendAgain}
        onlyTopBorderRadius={hasAIComment}
        style={[{ aspectRatio }, hasAIComment && { marginBottom: 0 }]}
      />
    )}
  />
);
