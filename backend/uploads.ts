import { createHash } from 'node:crypto';
import { badInput } from './errors';

/** A file of a request, as resolvers get it: read whole before they run, so that none of them has to wait. */
export class UploadedFile {
  constructor(
    readonly name: string,
    readonly type: string,
    readonly bytes: Uint8Array,
  ) {}

  /** Tells one file from another. */
  toJSON(): object {
    return { name: this.name, type: this.type, hash: createHash('sha256').update(this.bytes).digest('hex') };
  }
}

/** A file of a request is none of Node's own. */
const isFile = (value: object): value is File => typeof (value as Partial<File>).arrayBuffer === 'function';

const findFiles = (value: unknown): File[] => {
  if (typeof value !== 'object' || value === null) return [];
  return isFile(value) ? [value] : Object.values(value).flatMap(findFiles);
};

/** Bytes that one person may send within a day: two thousand photos. More is meant to fill the disk. */
const MOST_A_DAY = 2 * 2 ** 30;
const DAY_MS = 86_400_000;
const sent = new Map<string, { since: number; bytes: number }>();

function countBytes(callerId: string, files: Iterable<File>): void {
  const held = sent.get(callerId);
  const today = held && Date.now() - held.since < DAY_MS ? held : { since: Date.now(), bytes: 0 };
  for (const { size } of files) today.bytes += size;
  sent.set(callerId, today);
  if (today.bytes > MOST_A_DAY) throw badInput('These are too many photos for one day');
}

/** The variables of a request with their files read. One file may stand in many places: it is read once. */
export async function readUploads(variables: unknown, callerId = ''): Promise<any> {
  const read = new Map<unknown, UploadedFile>();
  const files = new Set(findFiles(variables));
  if (files.size) countBytes(callerId, files);
  for (const file of files)
    read.set(file, new UploadedFile(file.name, file.type, new Uint8Array(await file.arrayBuffer())));
  if (!read.size) return variables;
  const fill = (value: unknown): unknown => {
    if (typeof value !== 'object' || value === null) return value;
    if (Array.isArray(value)) return value.map(fill);
    return read.get(value) ?? Object.fromEntries(Object.entries(value).map(([name, member]) => [name, fill(member)]));
  };
  return fill(variables);
}
