/** Bytes that the server takes of one photo, with some room for what goes with it */
export const MOST_BYTES = 9.5 * 1024 * 1024;

/** How a photo is encoded anew, as JPEG */
export type Encoding = { quality: number; resize?: { width: number } | { height: number } };

const LOWEST_QUALITY = 0.1;
const SMALLEST_SIDE = 600;

/** An iPhone's HEIC is drawn by Safari alone. */
const DRAWN_EVERYWHERE = /^image\/(jpeg|png|gif|webp|avif)$/;

/**
 * What makes a photo small enough: a lower quality, and fewer pixels where that would spoil it. Undefined if it is, and
 * others can see it.
 */
export function planCompression(
  { size, width, height, type }: { size: number; width: number; height: number; type: string },
  mostBytes = MOST_BYTES,
): Encoding | undefined {
  const ratio = mostBytes / size;
  if (size <= mostBytes) return DRAWN_EVERYWHERE.test(type) ? undefined : { quality: 0.8 };
  const quality = Math.max(LOWEST_QUALITY, ratio * 0.95);
  if (ratio >= 0.5 || !width || !height) return { quality };
  const side = Math.max(SMALLEST_SIDE, Math.round(Math.max(width, height) * Math.sqrt(ratio / 0.7)));
  return { quality: Math.min(0.85, quality * 1.5), resize: width >= height ? { width: side } : { height: side } };
}

/** The same for a photo that has come out too large: one more pass, whatever that gives. */
export const planSecondPass = ({ quality }: Encoding, size: number, mostBytes = MOST_BYTES): Encoding | undefined =>
  size > mostBytes ? { quality: Math.max(LOWEST_QUALITY, quality * (mostBytes / size) * 0.9) } : undefined;
