import { useState } from 'react';
import { useModalControls } from '@/ui/overlays/useModalControls';

type Photos = { images: readonly unknown[]; pickImages: () => void };

/** The sheet with advice on a note's photos. Where there is none yet, `ask` lets one be picked, and the sheet opens with it. */
export function useAdviceSheet(photos: Photos) {
  const { visible, open, close } = useModalControls();
  const [isWaiting, setWaiting] = useState(false);
  if (isWaiting && photos.images.length > 0) {
    setWaiting(false);
    open();
  }
  const ask = () => {
    if (photos.images.length > 0) return open();
    setWaiting(true);
    photos.pickImages();
  };
  return { visible, close, ask };
}
