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

const findFiles = (value: unknown): File[] => {
  if (typeof value !== 'object' || value === null) return [];
  return isFile(value) ? [value] : Object.values(value).flatMap(findFiles);
};

/** The variables of a request with their files read. One file may stand in many places: it is read once. */
export async function readUploads(variables: unknown): Promise<any> {
  const read = new Map<unknown, UploadedFile>();
  for (const file of new Set(findFiles(variables)))
    read.set(file, new UploadedFile(file.name, file.type, new Uint8Array(await file.arrayBuffer())));
  if (!read.size) return variables;
  const fill = (value: unknown): unknown => {
    if (typeof value !== 'object' || value === null) return value;
    if (Array.isArray(value)) return value.map(fill);
    return read.get(value) ?? Object.fromEntries(Object.entries(value).map(([name, member]) => [name, fill(member)]));
  };
  return fill(variables);
}
