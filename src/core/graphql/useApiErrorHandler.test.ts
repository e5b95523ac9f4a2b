import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { expect, test } from 'vitest';
import { extractErrorTranslation } from './useApiErrorHandler';

const refuse = (...codes: (string | undefined)[]) =>
  new CombinedGraphQLErrors({
    errors: codes.map((status) => ({ message: '', extensions: status ? { status } : undefined })),
  });

test.each([
  ['a known refusal tells its reason', refuse('HARVEST_COULD_NOT_BE_DELETED'), 'apiErrors.harvestPartiallySold'],
  ['an unknown one what failed', refuse('SOMETHING'), 'errors.deleteHarvest.message'],
  ['only the first refusal counts', refuse(undefined, 'FIELD_HAS_ACTIVE_JOBS'), 'errors.deleteHarvest.message'],
  ['and so does any other failure', new Error('no server'), 'errors.deleteHarvest.message'],
])('%s', (_, error, message) =>
  expect(extractErrorTranslation(error, 'errors.deleteHarvest.message')).toEqual({
    title: 'errors.api.title',
    message,
  }),
);
