import { badInput } from './errors';

/** How the files of each type begin; "." stands for any character. */
const BEGINNINGS: [type: string, beginning: RegExp][] = [
  ['image/jpeg', /^\xff\xd8\xff/],
  ['image/png', /^\x89PNG\r\n/],
  ['image/gif', /^GIF8/],
  ['image/webp', /^RIFF.{4}WEBP/s],
  ['image/heic', /^.{4}ftyp(hei|hev|mif1|msf1)/s],
  ['image/avif', /^.{4}ftypavi/s],
];

/** The type of a picture by what is in it, whatever the sender calls it. Anything else is refused. */
export function readPictureType(bytes: Uint8Array): string {
  const beginning = Buffer.from(bytes.subarray(0, 16)).toString('latin1');
  const known = BEGINNINGS.find(([, pattern]) => pattern.test(beginning));
  if (!known) throw badInput('This file is no picture');
  return known[0];
}
