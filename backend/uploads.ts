import { createHash } from 'node:crypto';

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

/** The variables of a request with their files read. */
export async function readUploads(value: unknown): Promise<any> {
  if (typeof value !== 'object' || value === null) return value;
  if (isFile(value)) return new UploadedFile(value.name, value.type, new Uint8Array(await value.arrayBuffer()));
  if (Array.isArray(value)) return Promise.all(value.map(readUploads));
  const members = Object.entries(value).map(async ([name, member]) => [name, await readUploads(member)]);
  return Object.fromEntries(await Promise.all(members));
}
