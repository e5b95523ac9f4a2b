import type { useNotePhotos } from '@/farm/notes/photos';
import { LocationImage } from '@/ui/photos/LocationImage';
import { PhotoPager } from '@/ui/photos/PhotoPager';

export type Photos = ReturnType<typeof useNotePhotos>;

type NotePhotosProps = { photos: Photos; removable?: boolean; hasAIComment?: boolean };

/** The photos of a note that is being written */
export const NotePhotos = ({ photos, removable = true, hasAIComment }: NotePhotosProps) => (
  <PhotoPager
    photos={photos.images}
    keyExtractor={({ localId }) => localId}
    renderPhoto={(image) => (
      <LocationImage
        image={image}
        removable={removable}
        confirmBeforeRemove
        onImageRemove={photos.deleteImage}
        onSendAgain={photos.sendAgain}
        onlyTopBorderRadius={hasAIComment}
        style={hasAIComment && { marginBottom: 0 }}
      />
    )}
  />
);
