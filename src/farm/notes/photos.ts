import { type ApolloCache, gql, type TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { TYPENAME_FIELD_NOTE } from '@/core/schema/typenames';
import type { StoredImage } from '@/ui/photos/attachment';
import { usePhotoList } from '@/ui/photos/usePhotoList';
import { useDeleteFieldNoteImage, useUploadFieldNoteImage } from './changes';

type Images = readonly StoredImage[];

const HELD_IMAGES: TypedDocumentNode<{ images: Images | null }> = gql`
  fragment HeldImages on FieldNote {
    images {
      id
      path
    }
  }
`;

const changeHeldImages = (cache: ApolloCache, noteId: string, change: (images: Images) => Images) =>
  cache.updateFragment(
    { id: `${TYPENAME_FIELD_NOTE}:${noteId}`, fragment: HELD_IMAGES },
    (held) => held && { ...held, images: change(held.images ?? []) },
  );

/**
 * The photos of a note. They are stored as soon as they are picked, whatever becomes of the form: the held note follows at
 * once. `getNoteId` may have to wait until there is a note.
 */
export function useNotePhotos(record: string, images: Images | null | undefined, getNoteId: () => Promise<string>) {
  const { cache } = useApolloClient();
  const uploadImage = useUploadFieldNoteImage();
  const deleteImage = useDeleteFieldNoteImage();
  return usePhotoList(record, images, {
    async upload({ uri, name, type }, key) {
      const fieldNoteId = await getNoteId();
      const image = await uploadImage({ fieldNoteId, file: { uri, name, type } }, key);
      changeHeldImages(cache, fieldNoteId, (held) => [...held.filter(({ id }) => id !== image.id), image]);
      return image;
    },
    async remove({ id: fileId }) {
      const fieldNoteId = await getNoteId();
      const isGone = await deleteImage({ fieldNoteId, fileId });
      if (isGone) changeHeldImages(cache, fieldNoteId, (held) => held.filter(({ id }) => id !== fileId));
      return isGone;
    },
  });
}
