import { ApolloLink } from '@apollo/client';
import isFile from 'apollo-upload-client/isExtractableFile.mjs';
import { from, switchMap } from 'rxjs';
import { readFile, type FileAddress } from '@/platform/files';

/** A picked photo as a variable: its address on the device, its name and its MIME type. */
export type UploadFile = FileAddress;

const isUploadFile = (value: object): value is UploadFile => 'uri' in value && 'name' in value && 'type' in value;

/** What leaves the variables and becomes a part of a multipart request */
export const isExtractableFile = (value: unknown): value is File =>
  isFile(value) || (typeof value === 'object' && value !== null && isUploadFile(value));

async function readFiles(value: unknown): Promise<unknown> {
  if (typeof value !== 'object' || value === null || isFile(value)) return value;
  if (isUploadFile(value)) return readFile(value);
  if (Array.isArray(value)) return Promise.all(value.map(readFiles));
  const entries = await Promise.all(Object.entries(value).map(async ([key, part]) => [key, await readFiles(part)]));
  return Object.fromEntries(entries);
}

/** Phones send a photo from its address; a browser has to read it first. */
export const readFilesLink = new ApolloLink((operation, forward) =>
  from(readFiles(operation.variables)).pipe(
    switchMap((variables) => {
      operation.variables = variables as typeof operation.variables;
      return forward(operation);
    }),
  ),
);
