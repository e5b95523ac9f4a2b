import type { LostPhoto } from '.';

/** A browser that closes the page takes the photo along. */
export const lostPhoto: LostPhoto = {
  during: (_record, takePhoto) => takePhoto(),
  take: async () => [],
  forget: async () => {},
};
