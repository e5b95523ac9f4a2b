import { ApolloLink } from '@apollo/client';
import { timeout } from 'rxjs';
import { isExtractableFile } from './uploads';

const SECOND = 1000;
const ANSWER_MS = 30 * SECOND;
const REGISTRY_MS = 300 * SECOND;
/** A weak signal: five megabytes take 100 seconds. */
const BYTES_PER_SECOND = 50_000;

/** They fetch a whole farm from its country's registry. */
const REGISTRY_IMPORTS = ['ImportSiexLocation', 'ReImportSiexLocation', 'ImportSwissLocation'];

function countBytes(value: unknown): number {
  if (typeof value !== 'object' || value === null) return 0;
  if (isExtractableFile(value)) return value.size || 0;
  return Object.values(value).reduce((sum: number, part) => sum + countBytes(part), 0);
}

export const getTimeLimit = (operationName: string | undefined, variables: object): number =>
  (REGISTRY_IMPORTS.includes(operationName ?? '') ? REGISTRY_MS : ANSWER_MS) +
  (countBytes(variables) / BYTES_PER_SECOND) * SECOND;

/** Nobody waits without end: a request without an answer fails like any other. */
export const limitWaiting = new ApolloLink((operation, forward) =>
  forward(operation).pipe(timeout(getTimeLimit(operation.operationName, operation.variables))),
);
