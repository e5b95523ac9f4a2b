import type { PickedPhoto } from '@/platform/photos';

/** A photo as the server keeps it. `isOwn` says whether the user has added it, where that matters. */
export type StoredImage = { id: string; path: string; isOwn?: boolean | null };

/** One photo of a list that is being edited. It has no remote image until it is on the server. */
export type ImageAttachment = {
  /** Also the key under which it is sent: the server knows it by that, too. */
  localId: string;
  localImage?: PickedPhoto;
  remoteImage?: StoredImage;
  /** It could not be sent, and waits until somebody tries again. */
  hasFailed?: boolean;
  /** It has left the device: the server may have it, although no answer came. */
  wasSent?: boolean;
  /** It was removed before anybody knew whether it has arrived. */
  isUnwanted?: boolean;
};
